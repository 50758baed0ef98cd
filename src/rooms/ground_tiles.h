#pragma once
// The tiles of terrain. All rows of a terrain that is given to these functions have the same length.

#include "rooms/mass.h"

Layer empty_layer(const TerrainText& rows, std::string_view name, double depth = 0);
// `mass` tells how deep each cell lies in the ground: deep stones are darker. The mass of a terrain with more ground in
// it makes the stones as dark as they are there.
GroundTiles terrain_tiles(const TerrainText& rows, const Mass& mass);
