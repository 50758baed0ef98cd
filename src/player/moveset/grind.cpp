// Grinding: the player slides along a rail on his feet, and runs on at its end.

#include "frame/solids.h"
#include "frame/utilities.h"
#include "level/objects/movers/rails.h"
#include "player/core/effects.h"
#include "player/moveset/shared.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

// The player runs on. A clown on his skateboard never gets to mach 3.
static void leave_rail(obj_player& player, Sprite pose_at_mach3) {
  player.state = player.skateboarding ? states::mach2 : state_of_run(player.movespeed);
  player.sprite = player.state == states::mach3 ? pose_at_mach3 : player.spr_mach2jump;
}

static void hit_wall_on_rail(obj_player& player) {
  player.state = states::bump;
  player.hsp = -5 * player.xscale;
  player.vsp = 1;
}

static void jump_off_rail(obj_player& player) {
  player.input_buffer_jump = 0;
  make<obj_jumpdust>(player.x, player.y).scale_x = player.xscale;
  player.vsp = player.jump_speed;
  player.jumpstop = false;
  leave_rail(player, player.spr_mach3jump);
}

void obj_player::scr_player_grind() {
  sprite = skateboarding ? spr_clown : spr_grind;
  frame_speed = 0.35;
  hsp = xscale * movespeed;
  constexpr double slowest = 10;
  if (movespeed < slowest) movespeed = Approach(movespeed, slowest, 0.5);

  // If several of these end the grind in one frame, the last one counts.
  constexpr int reach = 18;  // pixels that a rail may be lower
  const bool on_slope = touching<obj_grindrailslope>(x, y + reach);
  if (!on_slope && !touching<obj_grindrail>(x, y + reach)) leave_rail(*this, spr_mach4);
  const bool is_blocked = touching<obj_solid>(x + xscale, y) && !on_slope && !touching<obj_slope>(x, y + 1);
  if (is_blocked) hit_wall_on_rail(*this);
  if (input_buffer_jump > 0) jump_off_rail(*this);
  if (!exists<obj_grindeffect>()) make<obj_grindeffect>(x, y).playerid = this;
}
