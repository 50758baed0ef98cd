/*
 * Carries a player into a portal and out again. A portal asks `portal_may_take`, stops him with
 * `take_into_portal`, keeps him in place with `hold_in_portal` and sends him off with
 * `leave_by_portal`. On arrival he can be put at the first door or given back his stored form. The
 * camera stays locked after `take_into_portal` until the caller frees it with
 * `lock_camera(false)`.
 */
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

void leave_by_portal(Room room, const char* door) { fade_to(room, door, {.roomreset = true}); }

void hold_in_portal(obj_player& player, const Instance& portal) {
  player.x = portal.x;
  player.y = portal.y;
  player.hsp = player.vsp = 0;
}

void stand_at_first_door(obj_player& player) {
  const auto* marker = first<obj_doorA>();
  if (!marker) return;
  // Half a cell to the right is the middle of the marker. Its lower edge is the floor, and the
  // player's origin belongs `floor_below` above that.
  player.x = marker->x + cell / 2;
  player.y = marker->y + cell - floor_below;  // the marker stands on the floor
}

void end_knights_slide(obj_player& player) {
  if (player.state != states::knightpepslopes) return;
  player.state = states::knightpep;
  player.sprite = player.spr_knightpepfall;
}

// A knight comes out without his slide, and a fire-eater without his dash.
static void drop_slide_and_dash(obj_player& player) {
  // Has to come first: it turns a sliding knight into a plain one, whom the next line then stops
  // as well.
  end_knights_slide(player);
  if (player.state == states::knightpep) player.movespeed = 0;
  if (player.sprite == spr_player_firemouthdash) {
    player.sprite = spr_player_firemouthidle;
    player.movespeed = 0;
  }
}

bool take_stored_form(obj_player& player) {
  constexpr int forms[] = {states::knightpep, states::knightpepslopes, states::knightpepbump, states::firemouth,
                           states::boxxedpep};
  const int form = player.tauntstoredstate;
  // Any other stored state leaves the player untouched, so on false the caller has to give him a
  // state itself.
  if (std::ranges::count(forms, form) == 0) return false;
  player.state = form;
  player.sprite = player.tauntstoredsprite;
  player.movespeed = player.tauntstoredmovespeed;
  player.boxxed = form == states::boxxedpep;
  drop_slide_and_dash(player);
  return true;
}

void lock_camera(bool lock) {
  for (auto& camera : all<obj_camera>()) {
    camera.lock = lock;
    camera.chargecamera = 0;
  }
}
