// The rider in places too narrow for his rat: he crouches, hangs from a rail, and climbs a ladder.

#include "frame/solids.h"
#include "frame/utilities.h"
#include "level/objects/movers/ladders.h"
#include "level/objects/movers/rails.h"
#include "player/moveset/shared.h"
#include "sprites.h"
#include "transformations/form.h"
#include "transformations/rider/rider.h"

static constexpr double drop_speed = 5;  // of a rider who jumps off a rail or a ladder with down held

void obj_player::scr_player_ratmountcrouch() {
  move = key_left + key_right;
  hsp = movespeed;
  if (rides_into_wall(*this)) movespeed = 0;
  constexpr double creep = 4;
  if (move == xscale) {
    movespeed = Approach(movespeed, creep * xscale, std::abs(movespeed) < creep ? 0.5 : 0.1);
  } else {
    movespeed = Approach(movespeed, 0, 0.5);
    if (move != 0 && movespeed == 0) xscale = move;
  }
  if (move != 0) frame_speed = frame_speed_of_steps(std::abs(movespeed));
  sprite = hsp != 0 ? spr_lonevavevar_crouchwalk : spr_lonevavevar_crouch;
  if (!grounded) start_fall(*this);
  const bool wants_to_rise = (grounded && !key_down) || vedir;
  if (wants_to_rise && has_headroom()) state = states::ratmount;
}

// ---- Hanging from a rail -----------------------------------------------------------------------

// The incline of a rail that the rider reaches in this frame, if any.
static const obj_grindrailslope* incline_ahead(const obj_player& rider) {
  for (const int dy : {-cell, cell})
    if (const auto* incline = rider.touching<obj_grindrailslope>(rider.x + rider.hsp, rider.y + dy)) return incline;
  return nullptr;
}

static void jump_off_rail(obj_player& rider) {
  rider.input_buffer_jump = 0;
  rider.state = states::ratmountjump;
  rider.show(rider.key_down ? spr_player_ratmountgroundpoundfall : spr_player_ratmountgroundpound);
  rider.vsp = rider.key_down ? drop_speed : rider.jump_speed;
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
  if (rail || on_incline) return;
  rider.state = states::ratmountjump;
  rider.sprite = spr_player_ratmountgroundpoundfall;
}

void obj_player::scr_player_ratmountgrind() {
  steer_rider(*this, 6);
  vsp = 0;
  if (move != 0) xscale = move;
  sprite = move != 0 ? spr_lonevavevar_hangwalk : spr_lonevavevar_hang;
  frame_speed = 0.35;

  follow_rail(*this);
  if (input_buffer_jump > 0) jump_off_rail(*this);  // also in the frame in which the rail ends
}

// ---- On a ladder --------------------------------------------------------------------------------

static void climb_ladder(obj_player& rider) {
  const bool climbs_down = rider.key_down && !rider.key_up;
  rider.sprite = climbs_down ? spr_lonevavevar_ladderdown : spr_lonevavevar_ladder;
  rider.vsp = rider.frame_speed = 0;
  if (rider.key_up) {
    rider.vsp = -6;
    rider.frame_speed = 0.35;
    step_every(rider, 13);
  } else if (climbs_down) {
    rider.vsp = 10;
    rider.frame_speed = -0.35;
  }
}

void obj_player::scr_player_ratmountladder() {
  movespeed = hsp = 0;
  climb_ladder(*this);
  ladderbuffer = 20;  // frames until a ladder can catch the rider again

  const bool jumps = input_buffer_jump > 0, is_past_end = !touching<Climbable>();
  const bool stands_at_foot = key_down && grounded && !touching<obj_platform>();
  if (!jumps && !is_past_end && !stands_at_foot) return;
  if (stands_at_foot) rise_out_of_slope(*this);
  state = states::ratmountjump;
  show(jumps && !stands_at_foot ? spr_player_ratmountgroundpound : spr_player_ratmountgroundpoundfall);
  if (jumps) {
    input_buffer_jump = 0;
    jumpAnim = true;
    vsp = key_down ? drop_speed : -9;
  } else if (is_past_end) {
    vsp = 0;
  }
}
