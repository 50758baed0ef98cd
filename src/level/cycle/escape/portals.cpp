#include "level/cycle/escape/portals.h"

#include "level/cycle/run/run.h"
#include "level/objects/passages/door_markers.h"
#include "level/objects/passages/fade.h"
#include "presentation/camera.h"
#include "sprites.h"

bool portal_may_take(const obj_player& player) {
  return player.is<obj_player1>() && !leaving_room() && !player.beyond_reach();
}

void take_into_portal(obj_player& player, int state) {
  player.state = state;
  player.hsp = player.vsp = player.movespeed = 0;
  lock_camera(true);
}

void leave_by_portal(Room room, const char* door) {
  for (auto& player : all<obj_player>()) {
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
  player.x = marker->x + cell / 2;
  player.y = marker->y + cell - floor_below;  // the marker stands on the floor
}

bool take_stored_form(obj_player& player) {
  const int form = player.tauntstoredstate;
  const bool slid = form == states::knightpepslopes;  // a knight on a slope
  const bool knight = form == states::knightpep || slid;
  if (!knight && form != states::knightpepbump && form != states::firemouth && form != states::boxxedpep) return false;
  player.state = knight ? states::knightpep : form;
  player.sprite = player.tauntstoredsprite;
  player.movespeed = player.tauntstoredmovespeed;
  player.boxxed = form == states::boxxedpep;

  // A move that was under way does not go on.
  const bool dashed = player.tauntstoredsprite == spr_player_firemouthdash;
  if (dashed) player.sprite = spr_player_firemouthidle;
  if (slid) player.sprite = player.spr_knightpepfall;
  if (knight || dashed) player.movespeed = 0;
  return true;
}

void lock_camera(bool lock) {
  for (auto& camera : all<obj_camera>()) {
    camera.lock = lock;
    camera.chargecamera = 0;
  }
}
