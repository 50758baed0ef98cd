/*
 * Gives portals their shared steps: ask whether the player may enter, freeze him and the view,
 * hold him in place, then send everyone off through a fade. The caller decides when each step
 * comes. The check changes nothing, so it has to be made before the player is taken.
 */
#include "level/cycle/portals.h"

#include "level/cycle/endlevelfade.h"
#include "level/objects/door_markers.h"
#include "level/objects/fade.h"
#include "presentation/camera.h"
#include "presentation/titlecard.h"

bool room_change_is_under_way() {
  return exists<obj_fadeout>() || exists<obj_titlecard>() || exists<obj_endlevelfade>() || requested_room();
}

bool portal_may_take(const obj_player& player) {
  // Player 1 alone can set off a portal, and not from a state that already has control of him.
  return player.is<obj_player1>() && !room_change_is_under_way() &&
         !player.in(states::comingoutdoor, states::victory, states::door, states::actor, states::gotoplayer,
                    states::secretportal, states::teleport, states::gameover, states::timesup, states::chainsaw,
                    states::ghostcaught);
}

void take_into_portal(obj_player& player, int state) {
  player.state = state;
  player.hsp = player.vsp = player.movespeed = 0;
  player.ghostdash = false;
  player.ghostpepper = 0;
  lock_camera(true);
}

void leave_by_portal(Room room, const char* door) {
  for (auto& player : all<obj_player>()) {
    // Every player gets the same target, though one alone entered, so that nobody is sent
    // elsewhere.
    player.targetRoom = room;
    player.targetDoor = door;
  }
  make<obj_fadeout>().roomreset = true;
}

void hold_in_portal(obj_player& player, const Instance& portal) {
  player.x = portal.x;
  player.y = portal.y;
  player.hsp = player.vsp = 0;
}

void stand_at_first_door(obj_player& player) {
  const auto* marker = first<obj_doorA>();
  if (!marker) return;
  // Offsets from the marker: one at 100, 200 puts the player at 116, 186. Without a marker he
  // stays where he is.
  player.x = marker->x + 16;
  player.y = marker->y - 14;
}

void lock_camera(bool lock) {
  // The comma keeps both assignments inside the loop.
  for (auto& camera : all<obj_camera>()) camera.lock = lock, camera.chargecamera = 0;
}
