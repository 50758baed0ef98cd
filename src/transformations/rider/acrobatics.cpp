// The rider's less usual moves: bounce, wall jump, balloon, rail, ramp and ladder, and his fall when he is hurt.

#include "frame/solids.h"
#include "frame/utilities.h"
#include "level/objects/movers/ladders.h"
#include "level/objects/movers/rails.h"
#include "player/core/effects.h"
#include "player/core/obstacles.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"
#include "transformations/form.h"
#include "transformations/rider/rider.h"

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
  if (!rider.vedir || !rider.stands()) return false;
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
  rider.shake_all_off_their_feet();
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
  ratmount_steer(rider, 8);
  ratmount_attack(rider);
  const bool holds_on = rider.vedir && rider.key_jump2 && rider.move == sign(rider.hsp);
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
  if (sprite == spr_player_ratmountwalljump && vsp > 0) plunge(*this);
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
  ratmount_steer(*this, 8);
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

// ---- Hanging from a rail -----------------------------------------------------------------------

// The incline of a rail that the rider reaches in this frame, if any.
static const obj_grindrailslope* incline_ahead(const obj_player& rider) {
  for (const int dy : {-32, 32})
    if (const auto* incline = rider.touching<obj_grindrailslope>(rider.x + rider.hsp, rider.y + dy)) return incline;
  return nullptr;
}

static void drop_from_rail(obj_player& rider) {
  rider.state = states::ratmountjump;
  rider.sprite = spr_player_ratmountgroundpoundfall;
}

static void jump_off_rail(obj_player& rider) {
  rider.input_buffer_jump = 0;
  rider.state = states::ratmountjump;
  rider.show(rider.key_down ? spr_player_ratmountgroundpoundfall : spr_player_ratmountgroundpound);
  rider.vsp = rider.key_down ? 5 : rider.jump_speed;
  rider.jumpstop = false;
  rider.jumpAnim = true;
}

// Keeps the rider at the height of the rail, leads him up and down its inclines, and drops him at its end.
static void follow_rail(obj_player& rider) {
  const auto* rail = rider.touching<obj_grindrail>();
  const bool on_incline = rider.touching<obj_grindrailslope>();
  if (rail && !on_incline) rider.y = rail->y;
  if (const auto* incline = incline_ahead(rider); incline && rider.move != 0) {
    const bool leads_up = rider.move == sign(incline->scale_x);
    rider.vsp = leads_up ? -5 : 5;
  }
  if (!rail && !on_incline) drop_from_rail(rider);
}

void obj_player::scr_player_ratmountgrind() {
  ratmount_steer(*this, 6);
  vsp = 0;
  if (move != 0) xscale = move;
  sprite = move != 0 ? spr_lonevavevar_hangwalk : spr_lonevavevar_hang;
  frame_speed = 0.35;

  follow_rail(*this);
  if (input_buffer_jump > 0) jump_off_rail(*this);  // also in the frame in which the rail ends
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

// ---- On a ladder --------------------------------------------------------------------------------

static void let_go_of_ladder(obj_player& rider, Sprite pose, double speed) {
  rider.state = states::ratmountjump;
  rider.show(pose);
  rider.vsp = speed;
}

void obj_player::scr_player_ratmountladder() {
  movespeed = hsp = 0;
  sprite = spr_lonevavevar_ladder;
  vsp = frame_speed = 0;
  if (key_up) {
    vsp = -6;
    frame_speed = 0.35;
    step_every(*this, 13);
  } else if (key_down) {
    sprite = spr_lonevavevar_ladderdown;
    vsp = 10;
    frame_speed = -0.35;
  }
  ladderbuffer = 20;

  if (!touching<Climbable>()) let_go_of_ladder(*this, spr_player_ratmountgroundpoundfall, 0);
  if (input_buffer_jump > 0) {
    input_buffer_jump = 0;
    jumpAnim = true;
    let_go_of_ladder(*this, spr_player_ratmountgroundpound, key_down ? 5 : -9);
  }
  const bool at_foot = key_down && grounded && !touching<obj_platform>();
  if (at_foot) let_go_of_ladder(*this, spr_player_ratmountgroundpoundfall, vsp);
}

// ---- Hurt: the rider falls with his back to the way that he flies -------------------------------

void obj_player::scr_player_ratmounthurt() {
  hsp = -xscale * movespeed;
  landAnim = jumpAnim = false;
  hurted = true;
  alarms[blink_off] = 2;
  alarms[safety_ends] = 80;
  if (meets_wall(*this, sign(hsp))) movespeed = 0;
  if (stands()) {
    state = states::ratmount;
    movespeed = 0;
  }
  sprite = vedir ? spr_player_ratmounthurt : spr_lonevavevar_hurt;
  frame_speed = 0.35;
}
