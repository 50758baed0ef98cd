#pragma once
// The tiles of terrain. All rows of a terrain that is given to these functions have the same length.

#include <string_view>

#include "rooms/mass.h"

inline constexpr double ground_depth = 100;  // of the stones; the rims lie 2 in front of them

Layer empty_layer(const TerrainText& rows, std::string_view name, double depth = 0);  // as large as the terrain
// Stones that lie deep in the `mass` are dark. For a terrain in which ground is missing, pass the mass of the whole, so
// that its stones keep their shade.
GroundTiles terrain_tiles(const TerrainText& rows, const Mass& mass);
