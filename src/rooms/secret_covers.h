#pragma once
// Makes secret blocks and hidden places look like the ground around them.

#include "rooms/terrain.h"

// Lays the tiles of the room's terrain, and over them the covers of its hidden places. Returns the ragged edges that
// the ground around secret blocks shows once they have gone.
std::vector<Placed> lay_ground(RoomData& room, const TerrainText& terrain);
