// The sausage steed. Nothing hurts a player on it. It cannot jump, but he can jump off.

#include "transformations/rides/weenie.h"

#include "frame/languages.h"
#include "frame/utilities.h"
#include "level/objects/movers/ventilator.h"
#include "level/objects/piece.h"
#include "player/core/obstacles.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "presentation/hud/tips.h"
#include "sprites.h"
#include "transformations/form.h"

DEFINE_KIND(obj_weeniemount)

void obj_weeniemount::add_touches(Kind& kind) { add_touch_rows<Self, obj_player, obj_ventilator>(kind); }

obj_weeniemount::obj_weeniemount() {
  sprite = spr_weeniemount;
  mask = spr_player_mask;
  frame_speed = 0.35;
  depth = -2;
}

void obj_weeniemount::step() {
  if (buffer > 0) --buffer;
  scr_collide();
  if (has_left_room(*this)) remove(*this);
}

void obj_weeniemount::touch(obj_player& player) {
  if (player.state != states::handstandjump || buffer > 0) return;
  sound_event_one_shot_3d("event:/sfx/weenie/start", x, y);
  player.state = states::rideweenie;
  player.sprite = player.spr_rideweenie;
  player.movespeed = player.hsp;
  player.dir = player.xscale = facing();
  player.jumpstop = true;
  player.vsp = std::max(player.vsp, 0.0);
  create_transformation_tip(lang_get_value("weenietip"), "weenie");
  destroy(*this);
}

void obj_weeniemount::touch(obj_ventilator&) { obj_ventilator::lift(*this); }

// ---- The ride -----------------------------------------------------------------------------------

static constexpr double gallop = 16, slowest_rebound = 3;  // pixels a frame

static void steer_steed(obj_player& player) {
  const bool spurs_on = player.move == player.xscale;  // the player holds the key of the steed's way
  if (spurs_on) {
    player.movespeed = Approach(player.movespeed, gallop * player.xscale, 0.35);
    return;
  }
  player.movespeed = Approach(player.movespeed, 0, 0.7);
  if (player.move == 0 || player.movespeed != 0) return;
  player.xscale = player.move;
  player.show(spr_player_weenieturn);
}

// A wall stops a slow steed, but not its `movespeed`: if the player pushes on, it grows until the steed rebounds.
static void rebound_steed(obj_player& player) {
  if (std::abs(player.hsp) < slowest_rebound) {
    player.hsp = 0;
    return;
  }
  scr_event_soundeffect(player.weeniebumpsnd, player.x, player.y);
  player.movespeed *= -0.5;
  for (int i = 0; i < 3; ++i) scatter_debris(player.x, player.y, spr_slapstar);
}

static void jump_off_steed(obj_player& player) {
  auto& steed = make<obj_weeniemount>(player.x, player.y);
  steed.buffer = 30;  // so that the player does not mount it again at once
  steed.scale_x = player.xscale;
  jump_off_ride(player);
  player.movespeed = std::max(std::abs(player.hsp), 8.0);
}

void obj_player::scr_player_rideweenie() {
  hsp = movespeed;
  move = key_left + key_right;
  if (sprite != spr_player_weenieturn || at_last_frame()) sprite = spr_rideweenie;
  steer_steed(*this);
  if (meets_wall(*this, hsp, {Gives::breakable, Gives::rat, Gives::pillar})) rebound_steed(*this);
  if (input_buffer_jump > 0) jump_off_steed(*this);

  // A player who has just jumped off raises dust, too.
  const double speed = std::abs(movespeed);
  if (grounded && speed > 12 && tick_every(dashcloudtimer, 15)) make<obj_superdashcloud>(x, y).scale_x = xscale;
  frame_speed = speed < 10 ? 0.35 : speed / gallop;
}
