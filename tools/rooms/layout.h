#pragma once
// A room as text, to be edited by keyboard. The head of tools/room describes the format.

#include <string>

// A map of the Tiled editor. A new room has no text yet.
struct MapFile {
  std::string path, text;
};
std::string layout_of(const MapFile& map);

// Returns the map's text with this layout. Throws a RoomError that names the line.
std::string with_layout(const MapFile& map, const std::string& layout);
