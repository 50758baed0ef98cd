#pragma once
// Terrain as text, a letter for each cell of 32 pixels:
//
//   #  solid ground           .  air
//   /  rises to the right     \  falls to the right     =  platform, solid from above only
//   P  the player stands here
//
// Other capitals and blanks are air too: `tools/room show` marks with them where one arrives. Equal
// slope letters side by side or one above the other are one long slope: // rises over two cells. A
// slope is 1 to 4 cells wide, or 1 wide and 2 high.
//
// The ground dresses itself in the tiles of its level: stones (mass.h), and over them a rim where it meets the
// air. Both lie in a tileset of 16 columns:
//
//   rows 0 to 15   rims. The column adds up the open sides: 1 above, 2 right, 4 below, 8 left. The row adds up
//                  open corners between closed sides: 1 above right, 2 below right, 4 below left, 8 above
//                  left. The very first tile, which has nothing open, is the bare dark of the inside.
//   row 16         slopes that rise to the right, falling ones being the same mirrored: 0 one cell;
//                  1, 2 two cells wide, low end first; 3 to 5 three; 6 to 9 four; 10, 11 two cells high,
//                  upper first. Then platforms: 12 alone, 13 left end, 14 middle, 15 right end.
//   row 17         the rims of those slopes, which reach into the cell below.
//   row 18         straight rims with something on them, four each: above, right, below, left.
//   rows 19 to 22  stones, from the lightest to the darkest: six pairs, then four single ones.
//   rows 23 to 25  as row 17, of slopes with air below, behind, or both.
//
// In a room file it is the layer "terrain", painted with rooms/terrain.tsx.

#include <string>
#include <vector>

#include "engine/room.h"

using TerrainText = std::vector<std::string>;

// The ground as few large solids, one piece for each slope, and platforms. Throws a RoomError for a
// slope that cannot be.
std::vector<Placed> terrain_pieces(const TerrainText& rows);

// What it wears.
struct GroundTiles {
  Layer stones, rims;  // "Tiles_1" with the platforms, and "Tiles_2"
};
GroundTiles terrain_tiles(const TerrainText& rows);
inline constexpr double ground_depth = 100;

// The same as a layer of a room file, and back.
Layer terrain_layer(const TerrainText& rows);
TerrainText terrain_text(const Layer& terrain);

// For set_terrain: turns that layer into pieces and dresses them in the tiles of the room's theme.
// Cells of those layers that were painted by hand stay as they are.
void lay_terrain(RoomData& room);

// A whole room of nothing else, as large as its text.
RoomData room_of_terrain(Room room, const TerrainText& rows);
