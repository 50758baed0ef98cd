#pragma once
// Terrain as text, a letter for each cell of 32 pixels:
//
//   #  solid ground           .  air
//   /  rises to the right     \  falls to the right     =  platform, solid from above only
//   P  the player stands here
//
// Other capitals and blanks are air too: `tools/room show` marks the places where players arrive with them.
//
// Slopes are 1 to 4 cells wide, or 1 wide and 2 high. Equal letters that touch are one slope:
//
//   /    //    ///    ////    /
//                             /
//
// In a room file, terrain is the layer "terrain", painted with rooms/terrain.tsx.

#include <string>
#include <vector>

#include "engine/room.h"

using TerrainText = std::vector<std::string>;

// The solids, slopes and platforms of a terrain, with as many cells in each solid as possible. Throws a RoomError for a
// slope of a size that does not exist.
std::vector<Placed> terrain_pieces(const TerrainText& rows);

// The tiles with which the ground is drawn.
struct GroundTiles {
  Layer stones, rims;  // "Tiles_1" with the platforms, and "Tiles_2"
};
GroundTiles terrain_tiles(const TerrainText& rows);

// Turns the text into a layer of a room file, and back.
Layer terrain_layer(const TerrainText& rows);
TerrainText terrain_text(const Layer& terrain);

// Turns a room's layer "terrain" into solids, and covers them with the tiles of the room's theme. Tiles that were
// painted by hand stay as they are.
void lay_terrain(RoomData& room);

// A room that holds nothing but this terrain, and is as large as its text.
RoomData room_of_terrain(Room room, const TerrainText& rows);
