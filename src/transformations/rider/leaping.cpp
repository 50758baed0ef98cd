// The rider's jump and fall, and what begins in the air. A dash goes on there, also when its key is let go.

#include "input/devices.h"
#include "input/read.h"
#include "level/objects/movers/rails.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"
#include "transformations/rider/rider.h"

// Replaces the pose of a leap by the one that repeats in the air.
static void go_on_from_leap(obj_player& rider) {
  if (!rider.jumpAnim || !rider.at_last_frame()) return;
  if (rider.sprite == spr_player_ratmountmushroombounce) {  // stays at its last picture
    rider.frame = rider.frames() - 1;
    return;
  }
  if (rider.sprite == spr_player_ratmountballoonend1) {  // waits for the fall
    if (rider.vsp > 0) rider.show(spr_player_ratmountballoonend2);
    return;
  }
  rider.jumpAnim = false;
  const Sprite leaps[][2] = {{spr_lonevavevar_jumpstart, spr_lonevavevar_jump},
                             {spr_player_ratmountgroundpound, spr_player_ratmountgroundpoundfall},
                             {spr_player_ratmountjump, spr_player_ratmountfall},
                             {spr_player_ratmountballoonend2, spr_player_ratmountballoonend3}};
  for (const auto& [leap, fall] : leaps)
    if (rider.sprite == leap) rider.sprite = fall;
}

static void start_bounce(obj_player& rider) {
  GamepadSetVibration(0, 0.8, 0.8, 0.65);
  make<obj_highjumpcloud2>(rider.x, rider.y);
  rider.state = states::ratmountbounce;
  rider.show(spr_player_ratmountwalljump);
  rider.vsp = -16;
}

static void land_from_leap(obj_player& rider) {
  create_particle(rider.x, rider.y, Puff::landing);
  rider.state = states::ratmount;
  rider.jumpstop = false;
  rider.frame = 0;
  rider.landAnim = rider.vedir && !rider.key_attack;
  if (rider.landAnim) rider.sprite = spr_player_ratmountland;
}

static void steer_in_leap(obj_player& rider) {
  if (is_driven(rider)) return;
  gain_riding_pace(rider);
  if (rider.move != -rider.xscale) return;
  rider.xscale = rider.move;
  rider.ratmount_movespeed = trot;
}

void obj_player::scr_player_ratmountjump() {
  move = key_left + key_right;
  frame_speed = sprite == spr_lonevavevar_dashjump ? 0.6 : 0.35;
  cut_jump(10);
  hsp = movespeed;
  constexpr bool counts_as_held = true;  // the dash key
  dash_on(*this, counts_as_held);
  const bool is_thrown_back = state == states::bump;
  if (is_thrown_back) return;
  wear_off_pad(*this);
  steer_in_leap(*this);
  go_on_from_leap(*this);

  if (scr_check_groundpound(*this)) {
    puff_rat_away();
    ratmount_pound(*this);
  }
  ratmount_attack(*this);
  if (asks_to_jump(*this) && !touching<obj_grindrail>(x, y + 5)) rider_jumps(*this);
  else if (key_jump && vedir) start_bounce(*this);
  if (stands()) land_from_leap(*this);
  ratmount_dotaunt(*this);
}
