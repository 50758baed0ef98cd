#pragma once
// Terrain cell by cell: its letters and its tiles (terrain.cpp). `even` stands for rows of the same length.

#include "rooms/mass.h"

char letter_at(const TerrainText& rows, int column, int row);  // 0 outside
Layer empty_layer(const TerrainText& even, std::string_view name, double depth = 0);
GroundTiles terrain_tiles(const TerrainText& even, const Mass& mass);  // with the stones of `mass`
