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
// ---- The tileset of a level
//
// The ground is drawn with stones (mass.h), and over them a rim where the ground meets the air. Both lie in one tileset
// of 16 columns:
//
//   rows 0 to 15   rims. The column adds up the open sides: 1 above, 2 right, 4 below, 8 left. The row adds up
//                  open corners between closed sides: 1 above right, 2 below right, 4 below left, 8 above
//                  left. The very first tile, which has nothing open, is the bare dark of the inside.
//   row 16         slopes that rise to the right (falling ones are the same, mirrored), low end first. Tile 0 is one
//                  cell wide; 1 and 2 are two; 3 to 5 three; 6 to 9 four; 10 and 11 are two cells high, upper first.
//                  Then platforms: 12 alone, 13 left end, 14 middle, 15 right end.
//   row 17         the rims of those slopes, which reach into the cell below. Rows 23 to 25 have the rims of slopes
//                  with air below, behind, or both.
//   row 18         straight rims with something on them, four each: above, right, below, left.
//   rows 19 to 22  stones, from the lightest to the darkest: six pairs, then four single ones.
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
inline constexpr double ground_depth = 100;  // of the stones; the rims lie 2 in front of them

// Turns the text into a layer of a room file, and back.
Layer terrain_layer(const TerrainText& rows);
TerrainText terrain_text(const Layer& terrain);

// Turns a room's layer "terrain" into solids, and covers them with the tiles of the room's theme. Tiles that were
// painted by hand stay as they are.
void lay_terrain(RoomData& room);

// A room that holds nothing but this terrain, and is as large as its text.
RoomData room_of_terrain(Room room, const TerrainText& rows);
