// Grinding: the player slides along a rail on his feet, and runs on at its end.

#include "frame/solids.h"
#include "frame/utilities.h"
#include "level/objects/movers/rails.h"
#include "player/core/effects.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

static void leave_rail(obj_player& player, bool runs_on) {
  player.state = runs_on ? states::mach3 : states::mach2;
  player.sprite = runs_on ? player.spr_mach4 : player.spr_mach2jump;
}

static void hit_wall_on_rail(obj_player& player) {
  player.state = states::bump;
  player.hsp = -5 * player.xscale;
  player.vsp = 1;
}

static void jump_off_rail(obj_player& player, bool runs_on) {
  player.input_buffer_jump = 0;
  make<obj_jumpdust>(player.x, player.y).scale_x = player.xscale;
  player.vsp = player.jump_speed;
  player.jumpstop = false;
  player.state = runs_on ? states::mach3 : states::mach2;
  player.sprite = runs_on ? player.spr_mach3jump : player.spr_mach2jump;
}

void obj_player::scr_player_grind() {
  sprite = skateboarding ? spr_clown : spr_grind;
  frame_speed = 0.35;
  hsp = xscale * movespeed;
  if (movespeed < 10) movespeed = Approach(movespeed, 10, 0.5);

  const bool runs_on = reached(movespeed, 12) && !skateboarding;
  constexpr int reach = 18;  // pixels that a rail may be lower
  const bool on_slope = touching<obj_grindrailslope>(x, y + reach);
  if (!on_slope && !touching<obj_grindrail>(x, y + reach)) leave_rail(*this, runs_on);
  const bool is_blocked = touching<obj_solid>(x + xscale, y) && !on_slope && !touching<obj_slope>(x, y + 1);
  if (is_blocked) hit_wall_on_rail(*this);
  if (input_buffer_jump > 0) jump_off_rail(*this, runs_on);
  if (!exists<obj_grindeffect>()) make<obj_grindeffect>(x, y).playerid = this;
}
