#include "tools/checker/stops.h"

#include <cstring>

#include "devtools/key_script.h"
#include "enemies/framework/baddie.h"
#include "engine/app.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/objects/passages/door_markers.h"
#include "player/core/player.h"
#include "sprites.h"
#include "startup.h"
#include "story/tutorialbook.h"
#include "tools/checker/locks.h"

namespace {

constexpr int a_jump = 4;  // the highest wall, in cells, that a jump clears
constexpr int a_step = 1;  // the highest one that a run goes over

struct Stand {
  int column, row;
};
using Steps = std::vector<Stand>;

// A wall in the way of a running player. With `beyond_turn`, the way turns back above him before it comes to the wall.
// He runs on to the wall, and up it:
//
//   #  ,---->    above
//   #  |  ###
//   #  |  ###
//   #  '-----    start: the player comes from the right
//   #########
struct Wall {
  const Survey& room;
  Stand before, start;  // right before the wall, and where the run begins
  int side;             // to which he runs, and the wall stands: -1 left, 1 right
  Stand above;          // where the way goes on above the wall
  bool beyond_turn = false;
};

Stand fallen(const Survey& room, Stand from) {  // below the room if there is no floor
  while (from.row < room.rows && !room.at(from.column, from.row).floor) ++from.row;
  return from;
}

// The height of the wall over which the next step leads, in cells. 0 if it leads over none: the wall goes on above that
// step, or has a ceiling before it.
int height_of_wall(const Survey& room, Stand before, Stand next) {
  int top = before.row;  // goes up along the wall, from the floor
  while (room.at(next.column, top).wall) {
    const bool goes_on = top < next.row, is_under_ceiling = room.at(before.column, top).wall;
    if (goes_on || is_under_ceiling) return 0;
    --top;
  }
  return room.at(before.column, top).wall ? 0 : before.row - top;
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

void enter(const Survey& room, Bound bound) {
  start_game();
  global.panic = global.exitrank = bound == Bound::home;
  // Any door of the room will do, because the player is placed afterwards.
  const auto marker = std::ranges::find_if(room.spots, &Spot::is<DoorMarker>);
  if (marker != room.spots.end()) first<obj_player1>()->targetDoor = marker->kind->name + std::strlen("obj_door");
  go_to_room(room.room);
  change_room_now();
  for (auto& enemy : all<obj_baddie>()) remove(enemy);
}

void place_runner(const Wall& wall, double speed) {
  obj_player1& player = *first<obj_player1>();
  player.x = wall.start.column * cell + cell / 2;
  player.y = (wall.start.row + 1) * cell - (spr_player_mask->box.bottom + 1);
  while (player.scr_solid(player.x, player.y)) --player.y;  // onto a slope
  player.state = states::mach3;
  player.movespeed = speed;
  player.xscale = wall.side;
}

// Lets a player run against the wall at this speed, in pixels a frame. True if it throws him back.
bool run_is_stopped(const Wall& wall, Bound bound, double speed) {
  enter(wall.room, bound);
  place_runner(wall, speed);
  constexpr int longest_run = 90;  // frames
  constexpr double near = 2;       // cells: a bump further from the wall has another cause
  bool stopped = false;
  play_keys(concat(wall.side > 0 ? "right" : "left", "+attack*", longest_run), [&](const input::Snapshot& held) {
    input::set_held(held);
    app::unseen_step();
    const auto* runner = first<obj_player1>();
    if (!runner || current_room() != wall.room.room) return false;
    const double cells_on = (runner->x / cell - wall.before.column) * wall.side;
    const bool bumps = runner->state == states::bump;
    stopped = bumps && std::abs(cells_on) < near && std::abs(runner->y / cell - wall.before.row) < near;
    return !bumps && cells_on < near;
  });
  input::set({});
  return stopped;
}

// True if there are steps or a ladder, if the way above needs a form, or if a book teaches the wall jump here.
bool need_not_be_run_up(const Reach& reach, const Wall& wall) {
  const Survey& room = wall.room;
  constexpr int readers_place = 4;  // cells around a book
  auto is_near = [&](const Spot& spot, Stand stand, int cells) {
    return room.cells_under(spot.box.grown(-cell / 4)).grown(cells).holds(stand.column, stand.row);
  };
  auto excuses_it = [&](const Spot& spot) {
    return (lock_of(*spot.kind) && is_near(spot, wall.above, 0)) ||
           (spot.is<obj_tutorialbook>() && is_near(spot, wall.before, readers_place));
  };
  return reach.has_steps({room, wall.before.column, wall.before.row}, {room, wall.above.column, wall.above.row}) ||
         std::ranges::any_of(room.spots, excuses_it);
}

std::vector<Wall> walls_on(const Reach& reach, const Reach::Places& way, int cleared) {
  std::vector<Wall> walls;
  for (std::size_t i = 0; i < way.size();) {
    const Survey& room = reach.where_is(way[i]).room;
    auto step = [&] { return Stand{reach.where_is(way[i]).column, reach.where_is(way[i]).row}; };
    WalkAlong walk(room, step(), cleared);
    for (; i < way.size() && &reach.where_is(way[i]).room == &room; ++i) walk.take(step());
    std::ranges::copy(walk.walls(), std::back_inserter(walls));
  }
  return walls;
}

}  // namespace

void find_walls_that_stop_a_run(const Reach& reach, const Reach::Places& way, Bound bound, Faults& faults) {
  const bool home = bound == Bound::home;
  for (const Wall& wall : walls_on(reach, way, home ? a_step : a_jump)) {
    const int edge_column = wall.side > 0 ? wall.before.column + 1 : wall.before.column;
    const int x = edge_column * cell, y = (wall.before.row + 1) * cell;  // the wall's foot
    const std::string fault =
        concat(wall.room.room, ": the wall at ", x, ",", y, " stops a full run ", home ? "home" : "up it");
    if (std::ranges::count(faults, fault)) continue;
    const bool keeps_speed = home && !wall.beyond_turn;  // steps or a ladder would cost the player his speed
    if (!keeps_speed && need_not_be_run_up(reach, wall)) continue;
    constexpr double mach_3 = 12, highest_speed = 20;  // pixels a frame
    if (run_is_stopped(wall, bound, mach_3) || run_is_stopped(wall, bound, highest_speed)) faults.push_back(fault);
  }
  empty_world();
}
