// The bounce: a second jump in the air, for which the rider needs his rat. It ends in a slam on the ground, or on a
// wall, off which he jumps into the next bounce.

#include "frame/utilities.h"
#include "input/devices.h"
#include "level/objects/movers/rails.h"
#include "player/core/effects.h"
#include "player/core/obstacles.h"
#include "player/moveset/shared.h"
#include "presentation/effects/effects.h"
#include "sprites.h"
#include "transformations/rider/rider.h"

void start_bounce(obj_player& rider) {
  GamepadSetVibration(0, 0.8, 0.8, 0.65);
  make<obj_highjumpcloud2>(rider.x, rider.y);
  rider.state = states::ratmountbounce;
  rider.show(spr_player_ratmountwalljump);
  rider.vsp = -16;
}

static void plunge(obj_player& rider) {
  rider.vsp += 0.5;
  rider.frame_speed = rider.vsp / 10;
  keep_effect<obj_superslameffect>(rider, rider.superslameffectid);
}

static bool bounce_lands(const obj_player& rider) {
  if (!rider.stands()) return false;
  constexpr double reach = 15;  // pixels below the rider: metal breaks there, and rails do not stop him
  const bool breaks_through = gives_way(rider, 0, rider.vsp, {Gives::breakable}) ||
                              gives_way(rider, 0, reach, {Gives::breakable, Gives::metal});
  return !breaks_through && !rider.touching<obj_grindrail>(rider.x, rider.y + reach);
}

static void land_bounce(obj_player& rider) {
  for (const int side : {-1, 1}) {
    auto& dust = make<obj_parryeffect>(rider.x + 10 * side, rider.y);
    dust.sprite = spr_ratdust;
    dust.scale_x = -side;
    dust.hsp = 5 * side;
  }
  shake_all_off_their_feet();
  sound_event_one_shot_3d("event:/sfx/pep/groundpound", rider.x, rider.y);
  rider.show(spr_player_ratmountbounce);
}

static void cling(obj_player& rider) {
  sound_event_one_shot_3d("event:/sfx/ratmount/walljump1", rider.x, rider.y);
  rider.state = states::ratmountclimbwall;
  rider.xscale = sign(rider.hsp);
  rider.landAnim = false;
}

static void bounce_through_air(obj_player& rider) {
  steer_rider(rider, trot);
  punch_or_kick(rider);
  if (!rider.vedir) return;  // without his rat, the rider neither clings to a wall nor slams
  const bool holds_on = rider.key_jump2 && rider.move == sign(rider.hsp);
  if (holds_on && meets_wall(rider, rider.move, {Gives::breakable})) cling(rider);
  if (bounce_lands(rider)) land_bounce(rider);
}

static void slide_after_bounce(obj_player& rider) {
  rider.hsp = rider.movespeed;
  rider.movespeed = Approach(rider.movespeed, 0, 1);
  if (!rider.at_last_frame()) return;
  rider.state = states::ratmount;
  if (rider.hsp != 0) rider.xscale = sign(rider.hsp);
}

void obj_player::scr_player_ratmountbounce() {
  frame_speed = 0.35;
  const bool falls_in_bounce = sprite == spr_player_ratmountwalljump && vsp > 0;
  if (falls_in_bounce) plunge(*this);
  const bool has_landed = sprite == spr_player_ratmountbounce;
  if (has_landed) slide_after_bounce(*this);
  else bounce_through_air(*this);
  ratmount_dotaunt(*this);
}

// ---- On a wall ---------------------------------------------------------------------------------

static void jump_off_wall(obj_player& rider) {
  sound_event_one_shot_3d("event:/sfx/ratmount/walljump2", rider.x, rider.y);
  rider.state = states::ratmountbounce;
  rider.sprite = spr_player_ratmountwalljump;
  rider.xscale = -rider.xscale;
  rider.movespeed = 10 * rider.xscale;
  rider.vsp = -14;
}

void obj_player::scr_player_ratmountclimbwall() {
  frame_speed = 0.5;
  hsp = vsp = 0;
  if (sprite != spr_player_ratmountbounceside) show(spr_player_ratmountbounceside);
  // A jump key that is still held from a balloon's end does not count at first.
  const bool wants_to_jump = key_jump2 && input_buffer_jump_negative <= 0;
  const bool has_lost_wall = !grounded && !scr_solid(x + 1, y) && !scr_solid(x - 1, y);
  if (at_last_frame() && wants_to_jump) jump_off_wall(*this);
  else if (at_last_frame() || has_lost_wall) start_fall(*this);
}
