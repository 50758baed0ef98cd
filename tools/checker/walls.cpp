#include "tools/checker/walls.h"

#include <optional>

namespace {

using Where = Reach::Where;
using Steps = std::vector<Where>;

// The cell in which a player lands who falls from here. It lies below the room if there is no floor.
Where fallen(Where from) {
  while (from.row < from.room.rows && !from.room.at(from.column, from.row).floor) ++from.row;
  return from;
}

// Eight steps back or, in a shorter run, its first one
const Where& start_of_run_up(const Steps& run) {
  constexpr std::size_t longest = 8;
  return run.size() > longest ? run[run.size() - longest] : run.front();
}

// ---- Walls that the way leads over -------------------------------------------------------------

// The height of the wall over which the next step leads, in cells. 0 if it leads over none: the wall goes on above that
// step, or has a ceiling before it.
int height_of_wall(const Where& before, const Where& next) {
  const Survey& room = before.room;
  int top = before.row;  // goes up along the wall, from the floor
  auto is_under_ceiling = [&] { return room.at(before.column, top).wall; };
  while (room.at(next.column, top).wall) {
    const bool goes_on_above_step = top < next.row;
    if (goes_on_above_step || is_under_ceiling()) return 0;
    --top;
  }
  return is_under_ceiling() ? 0 : before.row - top;
}

// The cell in which the player stands after a step over a wall of this height
Where stand_after(const Where& here, const Where& step, int height) {
  const Where on_top{here.room, step.column, here.row - height};
  const bool has_room = !here.room.at(on_top.column, on_top.row).wall;
  return fallen(has_room ? on_top : step);
}

// ---- Walls beyond a turn -----------------------------------------------------------------------

bool turns_back(const Steps& run, const Where& next) {
  return run.size() > 1 && run[run.size() - 2].column == next.column;
}

Where end_of_run(Where from, int side) {
  const Survey& room = from.room;
  while (!room.at(from.column + side, from.row).wall && room.at(from.column, from.row).floor) from.column += side;
  return from;
}

// True if a wall too high to jump over leads up to the row `high`, or to its own top, without a ceiling.
bool leads_up(const Where& before, int side, int high) {
  const Survey& room = before.room;
  int row = before.row;
  while (row > high && room.at(before.column + side, row).wall && !room.at(before.column, row).wall) --row;
  return before.row - row > highest_jump && !room.at(before.column, row).wall;
}

std::optional<Wall> wall_beyond_turn(const Steps& run, const Where& next) {
  const Where& turn = run.back();
  if (turn.row - next.row <= highest_jump) return {};
  const int side = turn.column - next.column;
  const Where end = end_of_run(turn, side);
  if (!leads_up(end, side, next.row)) return {};
  return Wall{.foot = end, .start = start_of_run_up(run), .side = side, .above = fallen(next), .beyond_turn = true};
}

// ---- The whole way -----------------------------------------------------------------------------

// Follows a way, and finds the walls that are higher than `cleared`, and those beyond its turns.
class WalkAlong {
 public:
  explicit WalkAlong(int cleared) : cleared_(cleared) {}

  void follow(const Where& step) {
    const bool enters_room = run_.empty() || &run_.back().room != &step.room;
    if (enters_room) return begin_run(fallen(step));
    const Where& here = run_.back();
    const int side = step.column - here.column;
    const bool rises = step.row <= here.row;
    if (!side && rises) return;  // counts with the next step aside
    const bool may_meet_a_wall = std::abs(side) == 1 && rises && here.row < here.room.rows;
    if (may_meet_a_wall) step_over(step, side);
    else run_.push_back(fallen(step));
  }
  const std::vector<Wall>& walls() const { return walls_; }

 private:
  void begin_run(const Where& start) {
    run_.clear();
    run_.push_back(start);
  }

  void step_over(const Where& step, int side) {
    const Where here = run_.back();
    const int height = height_of_wall(here, step);
    const Where next = stand_after(here, step, height);
    if (height > cleared_)
      walls_.push_back({.foot = here, .start = start_of_run_up(run_), .side = side, .above = next});
    const bool turns = turns_back(run_, step);
    if (turns)
      if (const auto wall = wall_beyond_turn(run_, step)) walls_.push_back(*wall);
    if (height > highest_step || turns) begin_run(next);
    else run_.push_back(next);
  }

  int cleared_;
  Steps run_;  // the steps since the last turn or climb
  std::vector<Wall> walls_;
};

}  // namespace

std::vector<Wall> walls_on(const Reach& reach, const Reach::Places& way, int cleared) {
  WalkAlong walk(cleared);
  for (int place : way) walk.follow(reach.where_is(place));
  return walk.walls();
}
