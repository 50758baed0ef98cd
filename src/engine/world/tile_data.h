#pragma once
// The cells of a layer as a map of the Tiled editor holds them: as text, or packed.

#include <pugixml.hpp>

#include <cstdint>
#include <vector>

// Returns the map's own numbers: a tile of any tileset, and its turns in the upper bits. Throws a RoomError.
std::vector<std::uint32_t> tile_data(pugi::xml_node data, std::size_t count);
