/*
 * Paints a hall's terrain as rows of letters, and adds the ladders that join its levels. The order
 * counts: walls come first, then the gallery, then the ledges, because ladders and ledges look at
 * what is already painted below or at their place. A hall that is open at the bottom gets a
 * landing in place of gallery and ledges.
 */
#include "attic/tower/hall_ground.h"

#include <algorithm>

#include "level/objects/movers/ladders.h"

// The letters of terrain
static constexpr char air = '.', wall = '#', platform = '=';

// Cuts the area to the grid, so a stretch may begin left of column 0 or run past the last one. The
// grid must have at least one row.
static void fill(TerrainText& grid, const GroundStretch& area, char letter) {
  const int all_rows = std::ssize(grid), all_columns = std::ssize(grid[0]);
  for (int r = std::max(area.row, 0); r < std::min(area.row + area.rows, all_rows); ++r)
    for (int c = std::max(area.column, 0); c < std::min(area.column + area.columns, all_columns); ++c)
      grid[r][c] = letter;
}

// Puts a ladder from a platform down to the ground below it.
static void put_ladder(TerrainText& grid, HallThings& things, int column, int top) {
  grid[top][column] = platform;
  int bottom = top + 1;
  while (bottom < std::ssize(grid) && grid[bottom][column] == air) ++bottom;
  const double middle = (column + 0.5) * cell, first_rung = (top + 1) * cell;
  // The height counts the rows of air and the platform's own row. In a hall of 20 rows the gallery
  // is row 8 and the floor row 16, so the ladder is 8 cells high.
  things.put(obj_ladder::kind, {.middle = middle, .feet = first_rung}).scale_y = bottom - top;
}

static bool is_open(const TableRoom& table, const char* side) { return std::ranges::count(table.open, side) > 0; }

static void lay_walls(TerrainText& grid, const TableRoom& table, const HallPlan& plan) {
  const struct {
    const char* side;
    GroundStretch ground;
  } walls[] = {
      {"top", {.column = 0, .row = 0, .columns = plan.columns}},
      {"left", {.column = 0, .row = 0, .columns = 1, .rows = plan.rows}},
      {"right", {.column = plan.columns - 1, .row = 0, .columns = 1, .rows = plan.rows}},
      {"bottom", {.column = 0, .row = plan.floor_row(), .columns = plan.columns, .rows = 1 + foundation}},
  };
  for (const auto& [side, ground] : walls)
    if (!is_open(table, side)) fill(grid, ground, wall);
}

static void lay_gallery(TerrainText& grid, const HallPlan& plan, HallThings& things) {
  constexpr int ladder_column = 2;  // from either wall
  const int row = plan.gallery_row();
  // Leaves out the first and last columns, so a side that the table opens stays open here too.
  fill(grid, {.column = 1, .row = row, .columns = plan.columns - 2}, wall);
  for (int column : plan.bay_walls) grid[row - 1][column] = wall;
  // In 30 columns the ladders stand at 2 and 27, inside the margins and clear of the bays.
  for (int column : {ladder_column, plan.columns - 1 - ladder_column}) put_ladder(grid, things, column, row);
}

static void lay_ledges(TerrainText& grid, const HallPlan& plan, HallThings& things) {
  for (const GroundStretch& ledge : plan.ledges) {
    if (ledge.row >= plan.rows) continue;
    // Only the ledge's left end is looked at. A thing that already has ground there needs neither
    // ledge nor ladder.
    const bool has_ground = grid[ledge.row][std::max(ledge.column, 0)] != air;
    if (has_ground) continue;
    fill(grid, ledge, platform);
    put_ladder(grid, things, std::max(ledge.column, 1), ledge.row);
  }
}

// A hall without a floor has ground only where players arrive.
static void lay_landing(TerrainText& grid, const HallPlan& plan) {
  // Covers columns 3 to 5, with the first marker for arrivals without a door in the middle one.
  fill(grid, {.column = margin - 1, .row = plan.floor_row(), .columns = 3}, wall);
}

TerrainText lay_ground_of_hall(const TableRoom& table, const HallPlan& plan, HallThings& things) {
  TerrainText grid(plan.rows, std::string(plan.columns, air));
  lay_walls(grid, table, plan);
  if (is_open(table, "bottom")) {
    lay_landing(grid, plan);
  } else {
    lay_gallery(grid, plan, things);
    lay_ledges(grid, plan, things);
  }
  return grid;
}
