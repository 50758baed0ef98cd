#pragma once
// Terrain as text, a letter for each cell of 32 pixels:
//
//   #  solid ground           .  air
//   /  rises to the right     \  falls to the right     =  platform, solid from above only
//   P  the player stands here
//
// Equal slope letters side by side or one above the other are one long slope: // rises over two cells.

#include <string>
#include <vector>

#include "engine/room.h"

using TerrainText = std::vector<std::string>;

// The ground as few large solids, one piece for each slope, and platforms.
std::vector<Placed> terrain_pieces(const TerrainText& rows);

// A whole room of nothing else, as large as its text.
RoomData room_of_terrain(Room room, const TerrainText& rows);
