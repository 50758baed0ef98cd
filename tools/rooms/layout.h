#pragma once
// A room as text, to be edited by keyboard. The head of tools/room describes the format.

#include <string>

// `map` is the text of a room file, `file` its path.
std::string layout_of(const std::string& map, const std::string& file);

// Returns the map with this layout. An empty map gives a new room. Throws a RoomError that names the line.
std::string with_layout(const std::string& map, const std::string& file, const std::string& layout);
