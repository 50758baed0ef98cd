// The rider's less usual moves: bounce, wall jump, balloon and ramp, and his fall when he is hurt.

#include "frame/utilities.h"
#include "level/objects/movers/rails.h"
#include "player/core/effects.h"
#include "player/core/obstacles.h"
#include "player/moveset/shared.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"
#include "transformations/form.h"
#include "transformations/rider/rider.h"

static constexpr double top_speed_in_air = 8;

// ---- The bounce: a second jump that ends in a slam, or on a wall -------------------------------

static void plunge(obj_player& rider) {
  rider.vsp += 0.5;
  rider.frame_speed = rider.vsp / 10;
  if (rider.superslameffectid) return;
  auto& wind = make<obj_superslameffect>(rider.x, rider.y);
  wind.playerid = rider;
  rider.superslameffectid = wind;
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
  ratmount_steer(rider, top_speed_in_air);
  ratmount_attack(rider);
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

void obj_player::scr_player_ratmountclimbwall() {
  frame_speed = 0.5;
  hsp = vsp = 0;
  if (sprite != spr_player_ratmountbounceside) show(spr_player_ratmountbounceside);
  // A jump key that is still held from a balloon's end does not count at first.
  const bool wants_to_jump = key_jump2 && input_buffer_jump_negative <= 0;
  const bool has_lost_wall = !grounded && !scr_solid(x + 1, y) && !scr_solid(x - 1, y);
  if (at_last_frame() && wants_to_jump) {
    sound_event_one_shot_3d("event:/sfx/ratmount/walljump2", x, y);
    state = states::ratmountbounce;
    sprite = spr_player_ratmountwalljump;
    xscale = -xscale;
    movespeed = 10 * xscale;
    vsp = -14;
  } else if (at_last_frame() || has_lost_wall) {
    state = states::ratmountjump;
    sprite = spr_player_ratmountfall;
    jumpAnim = false;
  }
}

// ---- The rat has swallowed a balloon -----------------------------------------------------------

void obj_player::scr_player_ratmountballoon() {
  sprite = spr_player_ratmountballoon;
  frame_speed = 0.35;
  ratmount_steer(*this, top_speed_in_air);
  vsp = vsp < 2 ? vsp + 0.1 : 2;  // the balloon sinks slowly
  --balloonbuffer;
  if (balloonbuffer >= 0 && !key_jump) return;
  sound_event_one_shot_3d("event:/sfx/rat/deflateeat", x, y);
  create_particle(x, y, Puff::deflate);
  input_buffer_jump = 0;
  input_buffer_jump_negative = 10;
  state = states::ratmountjump;
  show(spr_player_ratmountballoonend1);
  jumpAnim = jumpstop = true;
  vsp = -20;
}

// ---- The jump off a ramp -----------------------------------------------------------------------

void obj_player::scr_player_ratmounttrickjump() {
  hsp = xscale * movespeed;
  frame_speed = 0.35;
  if (ramp_buffer > 0) --ramp_buffer;
  if (!grounded || ramp_buffer > 0) return;
  sound_event_one_shot_3d("event:/sfx/pep/groundpound", x, y);
  hand_over(*this, states::ratmount);
  show(spr_player_ratmountland);
  landAnim = true;
}

// ---- Hurt: the rider falls with his back to the way that he flies -------------------------------

void obj_player::scr_player_ratmounthurt() {
  hsp = -xscale * movespeed;
  landAnim = jumpAnim = false;
  hurted = true;
  alarms[blink_off] = 2;
  alarms[safety_ends] = 80;  // set anew in each frame, so that it counts from the landing on
  if (meets_wall(*this, sign(hsp))) movespeed = 0;
  if (stands()) {
    state = states::ratmount;
    movespeed = 0;
  }
  sprite = vedir ? spr_player_ratmounthurt : spr_lonevavevar_hurt;
  frame_speed = 0.35;
}
