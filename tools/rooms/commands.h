#pragma once
// Commands of tools/room. Each gets the words behind its name, and returns the program's result.

#include <string>
#include <vector>

int play_command(const std::vector<std::string>& words);
int seen_command(const std::vector<std::string>& words);
int heard_command(const std::vector<std::string>& words);
int secrets_command(const std::vector<std::string>& rooms);  // all secret rooms, if none is named
int classes_command(const std::vector<std::string>&);  // lists the kinds for the Tiled editor, with their fields
