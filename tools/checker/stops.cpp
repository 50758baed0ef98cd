#include "tools/checker/stops.h"

#include "devtools/key_script.h"
#include "enemies/framework/baddie.h"
#include "engine/app.h"
#include "frame/utilities.h"
#include "level/objects/passages/door_markers.h"
#include "player/core/player.h"
#include "story/tutorialbook.h"
#include "tools/checker/locks.h"
#include "tools/checker/walls.h"

namespace {

// Enters the room by any of its doors, because the player is placed afterwards, and removes the enemies.
void enter(const Survey& room, Bound bound) {
  start_in_phase(bound == Bound::home ? RunPhase::pizza_time : RunPhase::calm);
  const auto marker = std::ranges::find_if(room.spots, &Spot::is<DoorMarker>);
  if (marker != room.spots.end()) first<obj_player1>()->targetDoor = marker->way.letter;
  go_to_room(room.room);
  change_room_now();
  for (auto& enemy : all<obj_baddie>()) remove(enemy);
}

void place_runner(const Wall& wall, double speed) {
  obj_player1& player = *first<obj_player1>();
  player.x = wall.start.column * cell + cell / 2;
  player.y = (wall.start.row + 1) * cell - floor_below;
  while (player.scr_solid(player.x, player.y)) --player.y;  // onto a slope
  player.state = states::mach3;
  player.movespeed = speed;
  player.xscale = wall.side;
}

// Lets a player run against the wall at this speed, in pixels a frame. True if it throws him back.
bool run_is_stopped(const Wall& wall, Bound bound, double speed) {
  enter(wall.foot.room, bound);
  place_runner(wall, speed);
  constexpr int longest_run = 90;  // frames
  constexpr double near = 2;       // cells: a bump further from the wall has another cause
  bool is_stopped = false;
  const std::string keys = concat(wall.side > 0 ? "right" : "left", "+attack*", longest_run);
  play_keys(keys, [&](const input::Snapshot& held) {
    input::set_held(held);
    app::unseen_step();
    const auto* runner = first<obj_player1>();
    if (!runner || current_room() != wall.room()) return false;
    const double cells_past = (runner->x / cell - wall.foot.column) * wall.side;
    const double cells_below = runner->y / cell - wall.foot.row;
    const bool bumps = runner->state == states::bump;
    is_stopped = bumps && std::abs(cells_past) < near && std::abs(cells_below) < near;
    return !bumps && cells_past < near;  // false ends the run
  });
  input::set({});
  return is_stopped;
}

std::string fault_of(const Wall& wall, Bound bound) {
  const int edge_column = wall.side > 0 ? wall.foot.column + 1 : wall.foot.column;
  const int x = edge_column * cell, y = (wall.foot.row + 1) * cell;  // the wall's foot
  const char* where_to = bound == Bound::home ? "home" : "up it";
  return concat(wall.room(), ": the wall at ", x, ",", y, " stops a full run ", where_to);
}

// True if there are steps or a ladder, if the way above needs a form, or if a book teaches the wall jump here.
bool need_not_be_run_up(const Reach& reach, const Wall& wall) {
  const Survey& room = wall.foot.room;
  constexpr int readers_place = 4;  // cells around a book
  auto is_near = [&](const Spot& spot, const Reach::Where& place, int cells) {
    return room.cells_under(spot.box.grown(-cell / 4)).grown(cells).holds(place.column, place.row);
  };
  auto excuses_it = [&](const Spot& spot) {
    const bool needs_a_form = lock_of(*spot.kind) && is_near(spot, wall.above, 0);
    const bool teaches_it = spot.is<obj_tutorialbook>() && is_near(spot, wall.foot, readers_place);
    return needs_a_form || teaches_it;
  };
  return reach.has_steps(wall.foot, wall.above) || std::ranges::any_of(room.spots, excuses_it);
}

}  // namespace

void find_walls_that_stop_a_run(const Reach& reach, const Reach::Places& way, Bound bound, Faults& faults) {
  const bool home = bound == Bound::home;
  for (const Wall& wall : walls_on(reach, way, home ? highest_step : highest_jump)) {
    const std::string fault = fault_of(wall, bound);
    if (std::ranges::count(faults, fault)) continue;
    const bool keeps_speed = home && !wall.beyond_turn;  // steps or a ladder would cost the player his speed
    if (!keeps_speed && need_not_be_run_up(reach, wall)) continue;
    constexpr double mach_3 = 12, highest_speed = 20;  // pixels a frame
    if (run_is_stopped(wall, bound, mach_3) || run_is_stopped(wall, bound, highest_speed)) faults.push_back(fault);
  }
  empty_world();
}
