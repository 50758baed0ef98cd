// The rider without his rat: on a rail, from which he hangs, and on a ladder.

#include "frame/solids.h"
#include "level/objects/movers/ladders.h"
#include "level/objects/movers/rails.h"
#include "sprites.h"
#include "transformations/form.h"
#include "transformations/rider/rider.h"

// ---- Hanging from a rail -----------------------------------------------------------------------

// The incline of a rail that the rider reaches in this frame, if any.
static const obj_grindrailslope* incline_ahead(const obj_player& rider) {
  for (const int dy : {-cell, cell})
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

  // The ways off the ladder. If several apply in one frame, the last one decides the pose and the speed.
  if (!touching<Climbable>()) let_go_of_ladder(*this, spr_player_ratmountgroundpoundfall, 0);
  if (input_buffer_jump > 0) {
    input_buffer_jump = 0;
    jumpAnim = true;
    let_go_of_ladder(*this, spr_player_ratmountgroundpound, key_down ? 5 : -9);
  }
  const bool at_foot = key_down && grounded && !touching<obj_platform>();
  if (at_foot) let_go_of_ladder(*this, spr_player_ratmountgroundpoundfall, vsp);
}
