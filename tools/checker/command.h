#pragma once

#include <string>
#include <vector>

// `tools/room check`: prints what is wrong with these rooms and levels or, without names, with all of them. Returns the
// program's result.
int check_command(const std::vector<std::string>& names);
