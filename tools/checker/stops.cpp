#include "tools/checker/stops.h"

#include "devtools/key_script.h"
#include "enemies/framework/baddie.h"
#include "engine/app.h"
#include "frame/utilities.h"
#include "global.h"
#include "player/core/player.h"
#include "startup.h"

namespace {

struct Stand {
  int column, row;
};

// A wall that rises two cells or more out of the ground on which he runs
struct Foot {
  Room room;
  Stand before, start;  // right before it, and from where he comes
  int way;
};

Stand fallen(const Survey& room, Stand from) {  // below the room: there is nothing
  while (from.row < room.rows && !room.at(from.column, from.row).floor) ++from.row;
  return from;
}

// 0: none, or the way does not lead over it.
int height_of_wall(const Survey& room, Stand before, Stand way) {
  int top = before.row;
  for (; room.at(way.column, top).wall; --top)
    if (top < way.row || room.at(before.column, top).wall) return 0;
  return room.at(before.column, top).wall ? 0 : before.row - top;
}

std::vector<Foot> feet_below(const Survey& room, const std::vector<Stand>& way) {
  constexpr std::size_t run_up = 8;
  std::vector<Foot> feet;
  std::vector<Stand> run;  // since he last turned, or climbed
  for (const Stand& step : way) {
    const Stand here = run.empty() ? Stand{-9, 0} : run.back();
    const int forward = step.column - here.column;
    if (!forward && step.row <= here.row) continue;
    Stand next = step;
    if (std::abs(forward) == 1 && here.row < room.rows && step.row <= here.row) {
      const int height = height_of_wall(room, here, step);
      if (height > 1) feet.push_back({room.room, here, run[run.size() - std::min(run.size(), run_up)], forward});
      if (height > 1 || (run.size() > 1 && run[run.size() - 2].column == step.column)) run.clear();
      if (!room.at(step.column, here.row - height).wall) next.row = here.row - height;
    }
    run.push_back(fallen(room, next));
  }
  return feet;
}

bool stops(const Foot& foot, double speed) {
  start_game();
  global.panic = global.exitrank = true;
  go_to_room(foot.room);
  change_room_now();
  for (auto& enemy : all<obj_baddie>()) remove(enemy);
  obj_player1& player = *first<obj_player1>();
  player.x = foot.start.column * cell + cell / 2;
  player.y = (foot.start.row + 1) * cell - 46;
  while (player.scr_solid(player.x, player.y)) --player.y;  // onto a slope
  player.state = states::mach3;
  player.movespeed = speed;
  player.xscale = foot.way;
  bool stopped = false;
  play_keys(foot.way > 0 ? "right+attack*90" : "left+attack*90", [&](const input::Snapshot& held) {
    input::set_held(held);
    app::unseen_step();
    const auto* runner = first<obj_player1>();
    if (!runner || current_room() != foot.room) return false;
    const double cells_on = (runner->x / cell - foot.before.column) * foot.way;
    const bool bumps = runner->state == states::bump;
    stopped = bumps && std::abs(cells_on) < 2 && std::abs(runner->y / cell - foot.before.row) < 2;
    return !bumps && cells_on < 2;
  });
  input::set({});
  return stopped;
}

}  // namespace

void nothing_stops_a_run(const Reach& reach, const Reach::Places& way, Faults& faults) {
  std::vector<Foot> feet;
  for (std::size_t i = 0; i < way.size();) {
    const Survey& room = reach.where(way[i]).room;
    std::vector<Stand> steps;
    for (; i < way.size() && &reach.where(way[i]).room == &room; ++i)
      steps.push_back({reach.where(way[i]).column, reach.where(way[i]).row});
    std::ranges::copy(feet_below(room, steps), std::back_inserter(feet));
  }
  for (const Foot& foot : feet) {
    const std::string fault = concat(foot.room, ": the wall at ", (foot.before.column + (foot.way > 0)) * cell, ",",
                                     (foot.before.row + 1) * cell, " stops a full run home");
    if (!std::ranges::count(faults, fault) && (stops(foot, 12) || stops(foot, 20))) faults.push_back(fault);
  }
  empty_world();
}
