#include "attic/tower/hall_ground.h"

#include <algorithm>

#include "level/objects/movers/ladders.h"

static bool is_open(const TableRoom& table, const char* side) { return table.open.find(side) != std::string::npos; }

static void fill(TerrainText& grid, const Stretch& area, int rows, char letter) {
  const int all_rows = std::ssize(grid), all_columns = std::ssize(grid[0]);
  for (int r = std::max(area.row, 0); r < std::min(area.row + rows, all_rows); ++r)
    for (int c = std::max(area.column, 0); c < std::min(area.column + area.columns, all_columns); ++c)
      grid[r][c] = letter;
}

// Puts a ladder from a platform down to the ground below it.
static void put_ladder(TerrainText& grid, HallThings& things, int column, int top) {
  grid[top][column] = '=';
  int bottom = top + 1;
  while (bottom < std::ssize(grid) && grid[bottom][column] == '.') ++bottom;
  things.put(obj_ladder::kind, (column + 0.5) * cell, (top + 1) * cell, things.new_number()).scale_y = bottom - top;
}

static void lay_walls(TerrainText& grid, const TableRoom& table, const HallPlan& plan) {
  if (!is_open(table, "top")) fill(grid, {0, 0, plan.columns}, 1, '#');
  if (!is_open(table, "left")) fill(grid, {0, 0, 1}, plan.rows, '#');
  if (!is_open(table, "right")) fill(grid, {plan.columns - 1, 0, 1}, plan.rows, '#');
  if (!is_open(table, "bottom")) fill(grid, {0, floor_row(plan.rows), plan.columns}, 1 + foundation, '#');
}

static void lay_gallery(TerrainText& grid, const HallPlan& plan, HallThings& things) {
  constexpr int ladder_column = 2;  // from either wall
  const int row = gallery_row(plan.rows);
  fill(grid, {1, row, plan.columns - 2}, 1, '#');
  for (int column : plan.bay_walls) fill(grid, {column, row - 1, 1}, 1, '#');
  for (int column : {ladder_column, plan.columns - 1 - ladder_column}) put_ladder(grid, things, column, row);
}

static void lay_ledges(TerrainText& grid, const HallPlan& plan, HallThings& things) {
  for (const Stretch& ledge : plan.ledges) {
    if (ledge.row >= plan.rows) continue;
    const bool has_ground = grid[ledge.row][std::max(ledge.column, 0)] != '.';
    if (has_ground) continue;
    fill(grid, ledge, 1, '=');
    put_ladder(grid, things, std::max(ledge.column, 1), ledge.row);
  }
}

TerrainText lay_ground_of_hall(const TableRoom& table, const HallPlan& plan, HallThings& things) {
  TerrainText grid(plan.rows, std::string(plan.columns, '.'));
  lay_walls(grid, table, plan);
  if (is_open(table, "bottom")) {
    fill(grid, {margin - 1, floor_row(plan.rows), 3}, 1, '#');  // ground only where players arrive
  } else {
    lay_gallery(grid, plan, things);
    lay_ledges(grid, plan, things);
  }
  return grid;
}
