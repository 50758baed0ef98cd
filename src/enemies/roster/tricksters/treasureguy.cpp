#include "enemies/roster/tricksters/treasureguy.h"

#include "frame/notifications.h"
#include "frame/solids.h"
#include "level/cycle/finds/pickup.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_treasureguy)
DEFINE_KIND(obj_treasureguybox)

void obj_treasureguy::run_state() {
  if (state == states::underground) return underground ? wait_in_ground() : land();
  if (state == states::idle) return cower();
  if (state == states::chase) return flee();
  obj_baddie::run_state();
}

void obj_treasureguy::decide() {
  const bool is_out_of_reach = state == states::underground;
  parryable = supertauntable = !is_out_of_reach;
  invincible = is_out_of_reach;
  const bool jumps_out = is_out_of_reach && !underground;
  tint = jumps_out ? Colour{128, 128, 128} : white;  // grey until something can harm it
  if (state == states::stun) sprite = stunfallspr;   // also while it flies
  if (state == states::walk) watch();
}

// Lies in the ground until a player lands heavily beside it.
void obj_treasureguy::wait_in_ground() {
  hsp = 0;
  vsp = std::max(vsp, 0.0);
  sprite = spr_treasureguy_underground;
  visible = false;
  const auto* player = seen_player({.width = 80, .height = 60, .plumb = true});
  if (!player) return;
  const bool lands_heavily = player->state == states::freefallland || player->sprite == player->spr_piledriverland;
  if (lands_heavily) come_out(*player);
}

void obj_treasureguy::come_out(const obj_player& player) {
  underground = false;
  visible = true;
  sound_event_one_shot_3d("event:/sfx/enemies/treasureguy", x, y);
  notification_push(Notice::treasure_guy_dug_up, {current_room(), own_kind(), *this});
  turn_from(player);
  show(stunfallspr);
  vsp = -4;
  for (int i = 0; i < 3; ++i) create_debris(x, y + feet_below, spr_minijohn_grounddebris);
}

void obj_treasureguy::land() {
  hsp = 0;
  if (stands()) walk_on();
}

// Stands still until it takes fright at a player.
void obj_treasureguy::watch() {
  hsp = 0;
  sprite = walkspr;
  const auto* player = seen_player(breed->sight);
  if (!player) return;
  state = states::idle;
  show(scaredspr);
  turn_from(*player);
}

// Shows its fright, and then flees.
void obj_treasureguy::cower() {
  const bool is_frightened = sprite == scaredspr;
  if (!is_frightened) return walk_on();  // a room has placed it in state `idle`
  hsp = 0;
  if (at_last_frame()) state = states::chase;
}

void obj_treasureguy::flee() {
  sprite = spr_treasureguy_run;
  runmovespeed = std::min(runmovespeed + 0.6, 12.0);
  hsp = runmovespeed * facing();
  if (at_wall(facing(), doorways) || danger(2 * hsp, hsp)) run_back();
  else if (grounded) get_over_walls();
  constexpr double safe = 800;  // pixels from the player
  const auto* player = first<obj_player1>();
  if (player && box_distance(*this, *player) > safe) walk_on();
}

void obj_treasureguy::run_back() {
  runmovespeed = 0;
  scale_x = -scale_x;
}

// Jumps once at each wall, and runs back if that has not brought it over the wall.
void obj_treasureguy::get_over_walls() {
  const double ahead = x + facing();
  const bool is_blocked = scr_solid(ahead, y);
  const bool can_walk_up = touching<obj_slope>(ahead, y) && !scr_solid(ahead, y - 4);
  if (is_blocked && can_walk_up) return;
  const bool jumps = is_blocked && !jumped;
  if (jumps) vsp = -11;
  else if (is_blocked) run_back();
  jumped = jumps;
}

void obj_treasureguy::leave_remains() {
  obj_baddie::leave_remains();
  if (pays()) make<obj_treasureguybox>(x, y);
}

// ---- The bag -----------------------------------------------------------------------------------

void obj_treasureguybox::create() {
  sprite = spr_treasureguybox;
  depth = 11;
  vsp = -3;
  alarms[next_payment] = 30;  // frames until it begins to pay
}

void obj_treasureguybox::alarm(int) {
  if (payments_left == 0) return;
  --payments_left;
  constexpr int points = 10;
  scr_sound_multiple("event:/sfx/misc/collect", x, y);
  feed_combo(points);
  for (auto& camera : all<obj_camera>()) camera.healthshaketime = 30;
  const Sprite icon =
      chance.one_of({spr_collecticon1, spr_collecticon2, spr_collecticon3, spr_collecticon4, spr_collecticon5});
  create_collect(x, y, icon, points);
  pay_points(x + 16, y, points);
  alarms[next_payment] = 8;  // frames until the next payment
}
