#include "tools/checker/walls.h"

#include <algorithm>
#include <iterator>

namespace {

using Steps = std::vector<Stand>;

Stand fallen(const Survey& room, Stand from) {  // below the room if there is no floor
  while (from.row < room.rows && !room.at(from.column, from.row).floor) ++from.row;
  return from;
}

// The height of the wall over which the next step leads, in cells. 0 if it leads over none: the wall goes on above that
// step, or has a ceiling before it.
int height_of_wall(const Survey& room, Stand before, Stand next) {
  int top = before.row;  // goes up along the wall, from the floor
  auto is_under_ceiling = [&] { return room.at(before.column, top).wall; };
  while (room.at(next.column, top).wall) {
    const bool goes_on_above_step = top < next.row;
    if (goes_on_above_step || is_under_ceiling()) return 0;
    --top;
  }
  return is_under_ceiling() ? 0 : before.row - top;
}

Stand end_of_run(const Survey& room, Stand from, int side) {
  while (!room.at(from.column + side, from.row).wall && room.at(from.column, from.row).floor) from.column += side;
  return from;
}

// True if a wall too high to jump over leads up to the row `high`, or to its own top, without a ceiling.
bool leads_up(const Survey& room, Stand before, int side, int high) {
  int row = before.row;
  while (row > high && room.at(before.column + side, row).wall && !room.at(before.column, row).wall) --row;
  return before.row - row > a_jump && !room.at(before.column, row).wall;
}

// Eight steps back or, in a shorter run, its first one
Stand start_of_run_up(const Steps& run) {
  constexpr std::size_t longest = 8;
  return run.size() > longest ? run[run.size() - longest] : run.front();
}

bool turns_back(const Steps& run, Stand next) { return run.size() > 1 && run[run.size() - 2].column == next.column; }

std::optional<Wall> wall_beyond_turn(const Survey& room, const Steps& run, Stand next) {
  const Stand turn = run.back();
  if (turn.row - next.row <= a_jump) return {};
  const int side = turn.column - next.column;
  const Stand end = end_of_run(room, turn, side);
  if (!leads_up(room, end, side, next.row)) return {};
  return Wall{.room = room,
              .before = end,
              .start = start_of_run_up(run),
              .side = side,
              .above = fallen(room, next),
              .beyond_turn = true};
}

// Where the player stands after a step over a wall of this height
Stand stand_after(const Survey& room, Stand here, Stand step, int height) {
  const Stand on_top{step.column, here.row - height};
  const bool has_room = !room.at(on_top.column, on_top.row).wall;
  return fallen(room, has_room ? on_top : step);
}

// Follows a way through a room, and finds the walls that are higher than `cleared`, and those beyond its turns.
class WalkAlong {
 public:
  WalkAlong(const Survey& room, Stand begin, int cleared)
      : room_(room), cleared_(cleared), run_{fallen(room, begin)} {}

  void take(Stand step) {
    const Stand here = run_.back();
    const int side = step.column - here.column;
    const bool rises = step.row <= here.row;
    if (!side && rises) return;  // counts with the next step aside
    const bool may_meet_a_wall = std::abs(side) == 1 && rises && here.row < room_.rows;
    if (may_meet_a_wall) step_over(step, side);
    else run_.push_back(fallen(room_, step));
  }
  const std::vector<Wall>& walls() const { return walls_; }

 private:
  void step_over(Stand step, int side) {
    const Stand here = run_.back();
    const int height = height_of_wall(room_, here, step);
    const Stand next = stand_after(room_, here, step, height);
    if (height > cleared_)
      walls_.push_back({.room = room_, .before = here, .start = start_of_run_up(run_), .side = side, .above = next});
    const bool turns = turns_back(run_, step);
    if (turns)
      if (const auto wall = wall_beyond_turn(room_, run_, step)) walls_.push_back(*wall);
    if (height > a_step || turns) run_.clear();
    run_.push_back(next);
  }

  const Survey& room_;
  int cleared_;
  Steps run_;  // the steps since the last turn or climb
  std::vector<Wall> walls_;
};

Stand stand_at(const Reach& reach, int place) {
  const Reach::Where where = reach.where_is(place);
  return {where.column, where.row};
}

}  // namespace

std::vector<Wall> walls_on(const Reach& reach, const Reach::Places& way, int cleared) {
  std::vector<Wall> walls;
  for (auto place = way.begin(); place != way.end();) {
    const Survey& room = reach.where_is(*place).room;
    const auto leaves = [&](int next) { return &reach.where_is(next).room != &room; };
    const auto next_room = std::find_if(place, way.end(), leaves);
    WalkAlong walk(room, stand_at(reach, *place), cleared);
    for (; place != next_room; ++place) walk.take(stand_at(reach, *place));
    std::ranges::copy(walk.walls(), std::back_inserter(walls));
  }
  return walls;
}
