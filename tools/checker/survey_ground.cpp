// Notes what a room's ground lets the player do in each cell.

#include "global.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/movers/ladders.h"
#include "level/objects/movers/launchers.h"
#include "level/objects/movers/rails.h"
#include "tools/checker/survey.h"

bool is_wall(const obj_solid& solid) {
  if (solid.is_exactly<obj_solid>()) return solid.placed();
  return dynamic_cast<const CanStayShut*>(&solid) != nullptr;
}

bool has_ground_in(const Box& box) {
  return first_in<obj_solid>(box) || first_in<obj_slope>(box) || first_in<obj_platform>(box);
}

// The cells that the thing covers by more than a quarter each way, or those that lie `higher` rows above them
static std::vector<Cell*> cells_of(const Instance& thing, Survey& survey, int higher = 0) {
  if (thing.outside_room()) return {};
  Box under = survey.cells_under(thing.box().moved(0, -higher * cell).grown(-cell / 4));
  under.bottom = std::max(under.top, under.bottom);  // a thin platform lies in one row
  std::vector<Cell*> cells;
  for (int number : survey.numbers_in(under)) cells.push_back(&survey.cells[number]);
  return cells;
}
static std::vector<Cell*> cells_above(const Instance& thing, Survey& survey) { return cells_of(thing, survey, 1); }

// The cells of air from here up to the ceiling
static std::vector<Cell*> air_above(Survey& survey, int column, int row) {
  std::vector<Cell*> air;
  for (; !survey.at(column, row).wall; --row) air.push_back(&survey.cells[survey.number_of(column, row)]);
  return air;
}

// ---- What each thing makes of its cells ----------------------------------------------------------

static void survey_solids(Survey& survey) {
  for (auto& solid : all<obj_solid>()) {
    const bool gone_on_a_lap = global.panic && solid.is<Breakable>();
    if (is_wall(solid)) {
      for (Cell* one : cells_of(solid, survey)) one->wall = true;
      for (Cell* one : cells_above(solid, survey)) one->floor = true;
    } else if (!gone_on_a_lap) {
      for (Cell* one : cells_above(solid, survey)) one->hold = true;
    }
  }
}

static void survey_platforms_and_slopes(Survey& survey) {
  for (auto& platform : all<obj_platform>()) {
    if (platform.is_exactly<obj_platform>())
      for (Cell* one : cells_of(platform, survey)) one->platform = true;
    for (Cell* one : cells_above(platform, survey)) one->floor = true;
  }
  for (auto& slope : all<obj_slope>())
    for (Cell* one : cells_of(slope, survey)) one->floor = true;
}

static void survey_ladders_springs_and_rails(Survey& survey) {
  for (auto& ladder : all<Climbable>())
    for (Cell* one : cells_of(ladder, survey)) {
      one->hold = one->rung = true;
      one->platform = false;  // the player climbs down through it
    }
  for (auto& spring : all<obj_superspring>()) {
    const Box under = survey.cells_under(spring.box());
    for (Cell* one : air_above(survey, under.left, under.top)) one->hold = one->rung = true;
  }
  for (auto& rail : all<obj_grindrail>())
    for (Cell* one : cells_above(rail, survey)) one->hold = true;
}

// ---- Holds ---------------------------------------------------------------------------------------

// Marks floors and the cells beside walls.
static void hold_at_floors_and_walls(Survey& survey) {
  for (int row = 0; row < survey.rows; ++row)
    for (int column = 0; column < survey.columns; ++column) {
      Cell& here = survey.cells[survey.number_of(column, row)];
      if (here.wall) {
        here = {.wall = true};  // nothing else counts inside a wall
        continue;
      }
      const bool wall_left = column > 0 && survey.at(column - 1, row).wall;
      const bool wall_right = column + 1 < survey.columns && survey.at(column + 1, row).wall;
      if (here.floor || wall_left || wall_right) here.hold = true;
    }
}

// A floor that is long enough for a run-up allows a super jump from each of its cells.
static void hold_above_long_floors(Survey& survey) {
  constexpr int run_up = 12;  // cells
  for (int row = 0; row < survey.rows; ++row)
    for (int column = 0; column < survey.columns; ++column) {
      const int floor_begins = column;
      while (survey.at(column, row).floor) ++column;
      if (column - floor_begins < run_up) continue;
      for (int along = floor_begins; along < column; ++along)
        for (Cell* one : air_above(survey, along, row)) one->hold = true;
    }
}

void survey_ground(Survey& survey) {
  survey_solids(survey);
  survey_platforms_and_slopes(survey);
  survey_ladders_springs_and_rails(survey);
  hold_at_floors_and_walls(survey);
  hold_above_long_floors(survey);
}
