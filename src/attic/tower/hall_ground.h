#pragma once
// The walls, floors and ladders of a hall. All measures are in cells.

#include <vector>

#include "attic/tower/hall_things.h"
#include "rooms/terrain.h"

inline constexpr int storey = 7;      // rows of air on the floor, and as many on the gallery
inline constexpr int slabs = 3;       // rows of ground: the ceiling, and below each storey
inline constexpr int foundation = 3;  // rows of ground below that, over which the clock and texts are drawn
inline constexpr int margin = 4;      // columns at either end in which nothing stands

struct GroundStretch {  // of one row, or of several
  int column, row, columns, rows = 1;
};

struct HallPlan {
  int rows, columns = 0;
  std::vector<int> bay_walls;         // their columns
  std::vector<GroundStretch> ledges;  // below things whose place the table gives

  // The first row of ground below the doors, and the one below the bays
  int floor_row() const { return rows - 1 - foundation; }
  int gallery_row() const { return floor_row() - storey - 1; }
};

// Paints the ground, and adds the ladders to the hall's things.
TerrainText lay_ground_of_hall(const TableRoom& table, const HallPlan& plan, HallThings& things);
