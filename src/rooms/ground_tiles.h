#pragma once
// Terrain cell by cell: its letters and its tiles (terrain.cpp). All rows of an `even` terrain have the same length.

#include "rooms/mass.h"

char letter_at(const TerrainText& rows, int column, int row);  // 0 outside
Layer empty_layer(const TerrainText& even, std::string_view name, double depth = 0);
// `mass` chooses the stones. It can be that of a terrain with more ground in it, whose stones are darker.
GroundTiles terrain_tiles(const TerrainText& even, const Mass& mass);
