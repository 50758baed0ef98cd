#pragma once
// A room as text, to be laid out by keyboard. The head of tools/room says how it is written.

#include <string>

// `map` is the text of a room file, `file` its path.
std::string layout_of(const std::string& map, const std::string& file);

// The map, laid out anew. An empty one becomes a new room. Throws a RoomError that names the line.
std::string with_layout(const std::string& map, const std::string& file, const std::string& layout);
