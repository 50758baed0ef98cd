#pragma once
// Commands of tools/room, most of which play runs. Each gets the words behind its name, and returns the program's
// result.

#include <string>
#include <vector>

int play_command(const std::vector<std::string>& words);
int seen_command(const std::vector<std::string>& words);
int heard_command(const std::vector<std::string>& words);
int secrets_command(const std::vector<std::string>& rooms);
// Lists the kinds that the Tiled editor offers, with their fields.
int classes_command(const std::vector<std::string>&);
