#include "tools/checker/stops.h"

#include "devtools/key_script.h"
#include "enemies/framework/baddie.h"
#include "engine/app.h"
#include "frame/utilities.h"
#include "global.h"
#include "player/core/player.h"
#include "sprites.h"
#include "startup.h"
#include "story/tutorialbook.h"
#include "tools/checker/locks.h"

namespace {

constexpr int a_jump = 4;  // the highest wall, in cells, that a jump clears

struct Stand {
  int column, row;
};

// The foot of a wall in the way of a running player
struct Foot {
  const Survey& room;
  Stand before, start;  // right before the wall, and where the run begins
  int way;
  Stand above;            // where the way goes on above the wall
  bool opposite = false;  // the way goes on behind the player, and this wall would turn him round
};

Stand fallen(const Survey& room, Stand from) {  // below the room if there is no floor
  while (from.row < room.rows && !room.at(from.column, from.row).floor) ++from.row;
  return from;
}

// The height of the wall before which the player stands. 0: there is none, or the way does not lead over it.
int height_of_wall(const Survey& room, Stand before, Stand way) {
  int top = before.row;
  for (; room.at(way.column, top).wall; --top)
    if (top < way.row || room.at(before.column, top).wall) return 0;
  return room.at(before.column, top).wall ? 0 : before.row - top;
}

Stand end_of_run(const Survey& room, Stand from, int way) {
  while (!room.at(from.column + way, from.row).wall && room.at(from.column, from.row).floor) from.column += way;
  return from;
}

// True if a wall too high to jump over leads up to the row `high`, or to its own top, without a ceiling.
bool leads_up(const Survey& room, Stand before, int way, int high) {
  int row = before.row;
  while (row > high && room.at(before.column + way, row).wall && !room.at(before.column, row).wall) --row;
  return before.row - row > a_jump && !room.at(before.column, row).wall;
}

// Finds the walls on a way through a room that are higher than `cleared`, and those that would turn the player round.
std::vector<Foot> walls_in_the_way(const Survey& room, const std::vector<Stand>& way, int cleared) {
  constexpr std::size_t run_up = 8;  // cells
  constexpr Stand nowhere{-9, 0};    // far from every cell
  std::vector<Foot> feet;
  std::vector<Stand> run;  // the steps since the last turn or climb
  for (const Stand& step : way) {
    const Stand here = run.empty() ? nowhere : run.back();
    const int forward = step.column - here.column;
    if (!forward && step.row <= here.row) continue;
    Stand next = step;
    if (std::abs(forward) == 1 && here.row < room.rows && step.row <= here.row) {
      const int height = height_of_wall(room, here, step);
      const bool turns = run.size() > 1 && run[run.size() - 2].column == step.column;
      if (!room.at(step.column, here.row - height).wall) next.row = here.row - height;
      const Stand start = run[run.size() - std::min(run.size(), run_up)];
      if (height > cleared) feet.push_back({room, here, start, forward, fallen(room, next)});
      if (turns && here.row - step.row > a_jump)
        if (const Stand end = end_of_run(room, here, -forward); leads_up(room, end, -forward, step.row))
          feet.push_back({room, end, start, -forward, fallen(room, step), true});
      if (height > 1 || turns) run.clear();
    }
    run.push_back(fallen(room, next));
  }
  return feet;
}

bool stops(const Foot& foot, bool home, double speed) {
  start_game();
  global.panic = global.exitrank = home;
  go_to_room(foot.room.room);
  change_room_now();
  for (auto& enemy : all<obj_baddie>()) remove(enemy);
  obj_player1& player = *first<obj_player1>();
  player.x = foot.start.column * cell + cell / 2;
  player.y = (foot.start.row + 1) * cell - (spr_player_mask->box.bottom + 1);
  while (player.scr_solid(player.x, player.y)) --player.y;  // onto a slope
  player.state = states::mach3;
  player.movespeed = speed;
  player.xscale = foot.way;
  bool stopped = false;
  play_keys(foot.way > 0 ? "right+attack*90" : "left+attack*90", [&](const input::Snapshot& held) {
    input::set_held(held);
    app::unseen_step();
    const auto* runner = first<obj_player1>();
    if (!runner || current_room() != foot.room.room) return false;
    const double cells_on = (runner->x / cell - foot.before.column) * foot.way;
    const bool bumps = runner->state == states::bump;
    stopped = bumps && std::abs(cells_on) < 2 && std::abs(runner->y / cell - foot.before.row) < 2;
    return !bumps && cells_on < 2;
  });
  input::set({});
  return stopped;
}

// True if there are steps or a ladder, if the way above needs a form, or if a book teaches the wall jump here.
bool need_not_be_run_up(const Reach& reach, const Foot& foot) {
  const Survey& room = foot.room;
  auto is_near = [&](const Spot& spot, Stand stand, int cells) {
    return room.cells_under(spot.box.grown(-cell / 4)).grown(cells).holds(stand.column, stand.row);
  };
  return reach.has_steps({room, foot.before.column, foot.before.row}, {room, foot.above.column, foot.above.row}) ||
         std::ranges::any_of(room.spots, [&](const Spot& spot) {
           return (lock_of(*spot.kind) && is_near(spot, foot.above, 0)) ||
                  (spot.is<obj_tutorialbook>() && is_near(spot, foot.before, 4));
         });
}

}  // namespace

void nothing_stops_a_run(const Reach& reach, const Reach::Places& way, bool home, Faults& faults) {
  std::vector<Foot> feet;
  for (std::size_t i = 0; i < way.size();) {
    const Survey& room = reach.where(way[i]).room;
    std::vector<Stand> steps;
    for (; i < way.size() && &reach.where(way[i]).room == &room; ++i)
      steps.push_back({reach.where(way[i]).column, reach.where(way[i]).row});
    std::ranges::copy(walls_in_the_way(room, steps, home ? 1 : a_jump), std::back_inserter(feet));
  }
  for (const Foot& foot : feet) {
    const int x = (foot.before.column + (foot.way > 0)) * cell, y = (foot.before.row + 1) * cell;
    const std::string fault =
        concat(foot.room.room, ": the wall at ", x, ",", y, " stops a full run ", home ? "home" : "up it");
    if (std::ranges::count(faults, fault) || ((!home || foot.opposite) && need_not_be_run_up(reach, foot))) continue;
    constexpr double mach_3 = 12, highest_speed = 20;  // pixels a frame
    if (stops(foot, home, mach_3) || stops(foot, home, highest_speed)) faults.push_back(fault);
  }
  empty_world();
}
