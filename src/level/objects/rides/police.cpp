#include "level/objects/rides/police.h"

#include "enemies/framework/remains.h"
#include "global.h"
#include "level/objects/passages/fade.h"
#include "level/objects/rides/ride.h"
#include "sprites.h"

DEFINE_KIND(obj_policebooth)
DEFINE_KIND(obj_policecar)

obj_policebooth::obj_policebooth() {
  sprite = spr_policebooth;
  frame_speed = 0;
  depth = 10;
}

void obj_policebooth::step() {
  const auto* player = first<obj_player1>();
  if (!player) return;
  if (!released && global.panic && player->x > x) {
    released = true;
    frame_speed = 0.35;
  }
  constexpr int car_leaves = 3;  // the picture of the booth in which its car comes out
  if (picture() == car_leaves && !inst) send_car_after(*player);
}

void obj_policebooth::send_car_after(const obj_player& player) {
  inst = make<obj_policecar>(player.x, y + 13);
  inst->targetplayer = player;
  inst->targetRoom = targetRoom;
  inst->targetDoor = targetDoor;
}

obj_policecar::obj_policecar() {
  sprite = spr_policecar;
  frame_speed = 0.35;
  depth = -8;
}

void obj_policecar::step() {
  if (state == chases) chase();
  else drive_away();
}

void obj_policecar::chase() {
  if (!targetplayer) return;
  const auto place = followqueue.follow(*targetplayer);
  if (!place) return;
  x = place->x;
  y = place->y;
  scale_x = place->facing;
}

void obj_policecar::drive_away() {
  x += 10;
  if (!outside_view() || exists<obj_fadeout>()) return;
  const bool is_empty = end_interrupted_ride(states::arrested);
  if (is_empty) return remove(*this);
  sound_event_one_shot("event:/sfx/misc/door");
  begin_fade({x, y}, {.roomreset = true});
}

bool obj_policecar::can_catch(const obj_player& player) const {
  const bool has_come_up = followqueue.full();  // it follows the player's way by now
  return state == chases && has_come_up && !exists<obj_fadeout>() && !player.beyond_reach();
}

void obj_policecar::touch(obj_player& player) {
  if (!can_catch(player)) return;
  aim_players(targetRoom, targetDoor);
  for (auto& traveller : all<obj_player>()) {
    traveller.arrives = {.by = Arrival::set_down};
    traveller.lastroom = current_room();
  }
  take_aboard(player, states::arrested);
  state = has_caught;
  scale_x = 1;
}

// Leaves a wreck, and lets the booths send the next car.
void obj_policecar::destroyed() {
  make<obj_sausageman_dead>(x, y).sprite = spr_policecar_dead;
  for (auto& booth : all<obj_policebooth>()) booth.released = false;
}
