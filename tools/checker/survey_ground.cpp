// Notes what a room's ground lets the player do in each cell.

#include "global.h"
#include "level/cycle/hub/props.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/switches.h"
#include "level/objects/movers/ladders.h"
#include "level/objects/movers/launchers.h"
#include "level/objects/movers/rails.h"
#include "level/objects/toys/delivery.h"
#include "level/objects/toys/race.h"
#include "tools/checker/survey.h"

// Solids that can stay shut for the whole run, such as the blocks of a lost race. All others are taken to give way.
bool is_wall(const obj_solid& solid) {
  return (solid.is_exactly<obj_solid>() && solid.placed()) || solid.is<obj_climbablewall>() ||
         solid.is<obj_minipillar>() || solid.is<obj_reverseminipillar>() || solid.is<obj_horseyblock>() ||
         solid.is<CustomerBlock>() || solid.is<obj_clockhatch>();
}

// The cells that lie under the box by more than a quarter each way
static std::vector<Cell*> cells_under(Survey& survey, const Box& box) {
  const Box under = survey.cells_under(box.grown(-cell / 4));
  std::vector<Cell*> cells;
  for (int row = under.top; row <= std::max(under.top, under.bottom); ++row)  // also for a thin platform
    for (int column = under.left; column <= under.right; ++column)
      cells.push_back(&survey.cells[survey.number_of(column, row)]);
  return cells;
}
static std::vector<Cell*> cells_of(const Instance& thing, Survey& survey) {
  if (thing.outside_room()) return {};
  return cells_under(survey, thing.box());
}
static std::vector<Cell*> cells_above(const Instance& thing, Survey& survey) {  // one row higher
  if (thing.outside_room()) return {};
  return cells_under(survey, thing.box().moved(0, -cell));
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

static void survey_ladders_and_rails(Survey& survey) {
  for (auto& ladder : all<Climbable>())
    for (Cell* one : cells_of(ladder, survey)) {
      one->hold = one->rung = true;
      one->platform = false;  // the player climbs down through it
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

// Marks the air from here up to the ceiling. A spring lifts also a player who does not run, as a ladder does.
static void hold_up_to_ceiling(Survey& survey, int column, int row, bool by_spring) {
  for (; !survey.at(column, row).wall; --row) {
    Cell& here = survey.cells[survey.number_of(column, row)];
    here.hold = true;
    if (by_spring) here.rung = true;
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
      for (int along = floor_begins; along < column; ++along) hold_up_to_ceiling(survey, along, row, false);
    }
}

void survey_ground(Survey& survey) {
  survey_solids(survey);
  survey_platforms_and_slopes(survey);
  survey_ladders_and_rails(survey);
  hold_at_floors_and_walls(survey);
  hold_above_long_floors(survey);
  for (auto& spring : all<obj_superspring>()) {
    const Box under = survey.cells_under(spring.box());
    hold_up_to_ceiling(survey, under.left, under.top, true);
  }
}
