#include "enemies/roster/tricksters/treasureguy.h"

#include "frame/notifications.h"
#include "frame/solids.h"
#include "frame/texts.h"
#include "global.h"
#include "level/cycle/finds/pickup.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/effects/particles.h"
#include "presentation/hud/popups.h"
#include "sprites.h"

DEFINE_KIND(obj_treasureguy)
DEFINE_KIND(obj_treasureguybox)

void obj_treasureguy::run_state() {
  if (state == states::underground) return hide();
  if (state == states::chase) return flee();
  if (state != states::idle) return obj_baddie::run_state();
  const bool is_frightened = sprite == scaredspr;
  if (!is_frightened) return walk_on();
  hsp = 0;
  if (at_last_frame()) state = states::chase;
}

void obj_treasureguy::decide() {
  const bool is_out_of_reach = state == states::underground;  // buried, or on its way out
  parryable = supertauntable = !is_out_of_reach;
  if (state != states::secrethide) invincible = is_out_of_reach;
  const bool jumps_out = is_out_of_reach && !underground;
  tint = jumps_out ? Colour{128, 128, 128} : white;  // grey until something can harm it
  if (state == states::stun) sprite = stunfallspr;
  if (state == states::walk) watch();
}

// Stands still until it takes fright at a player.
void obj_treasureguy::watch() {
  hsp = 0;
  sprite = walkspr;
  const auto* player = first<obj_player1>();
  constexpr double sees_across = 400, sees_up_and_down = 96;  // pixels
  if (!player || std::abs(player->x - x) >= sees_across || std::abs(player->y - y) >= sees_up_and_down) return;
  state = states::idle;
  show(scaredspr);
  turn_from(*player);
}

// Lies in the ground, jumps out of it when a player lands heavily beside it, and comes down.
void obj_treasureguy::hide() {
  hsp = 0;
  if (!underground) {
    if (stands()) walk_on();
    return;
  }
  vsp = std::max(vsp, 0.0);
  sprite = spr_treasureguy_underground;
  visible = false;
  const auto* player = first<obj_player1>();
  constexpr double feels_across = 80, feels_up_and_down = 60;  // pixels
  if (!player || std::abs(player->x - x) >= feels_across || std::abs(player->y - y) > feels_up_and_down) return;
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

void obj_treasureguy::run_back() {
  runmovespeed_ = 0;
  scale_x = -scale_x;
}

// The treasure guy jumps once at each wall, and turns if he did not get over it.
void obj_treasureguy::jump_or_turn() {
  if (jumped_) run_back();
  else vsp = -11;
  jumped_ = !jumped_;
}

void obj_treasureguy::flee() {
  sprite = spr_treasureguy_run;
  runmovespeed_ = std::min(runmovespeed_ + 0.6, 12.0);
  hsp = runmovespeed_ * facing();
  const double ahead = x + facing();
  const bool is_blocked = scr_solid(ahead, y);
  const bool can_walk_up = touching<obj_slope>(ahead, y) && !scr_solid(ahead, y - 4);
  if (at_wall(facing(), doorways) || danger(2 * hsp, hsp)) {
    run_back();
  } else if (grounded && !is_blocked) {
    jumped_ = false;
  } else if (grounded && !can_walk_up) {
    jump_or_turn();
  }
  const auto* player = first<obj_player1>();
  if (player && box_distance(*this, *player) > 800) walk_on();  // pixels: it has escaped
}

void obj_treasureguy::leave_remains() {
  obj_baddie::leave_remains();
  if (!important) make<obj_treasureguybox>(x, y);
}

// ---- The bag -----------------------------------------------------------------------------------

void obj_treasureguybox::create() {
  sprite = spr_treasureguybox;
  depth = 11;
  vsp = -3;
  alarms[0] = 30;  // frames until it begins to pay
}

void obj_treasureguybox::alarm(int) {
  if (left == 0) return;
  --left;
  constexpr int points = 10;
  scr_sound_multiple("event:/sfx/misc/collect", x, y);
  feed_combo(points);
  for (auto& camera : all<obj_camera>()) camera.healthshaketime = 30;
  global.collect += points;
  create_collect(x, y,
                 chance.one_of({spr_collecticon1, spr_collecticon2, spr_collecticon3, spr_collecticon4,
                                spr_collecticon5}),
                 points);
  make<obj_smallnumber>(x + 16, y).number = concat(points);
  alarms[0] = 8;  // frames until the next payment
}
