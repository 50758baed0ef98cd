// The rider in the air: his jump and fall, the float on a balloon, the jump off a ramp, and the fall after a hit.

#include "input/read.h"
#include "level/objects/movers/rails.h"
#include "player/core/obstacles.h"
#include "player/core/player.h"
#include "player/core/riders_rat.h"
#include "presentation/effects/particles.h"
#include "sprites.h"
#include "transformations/form.h"
#include "transformations/rider/rider.h"

Sprite falling_pose(const obj_player& rider) {
  return rider.vedir ? spr_player_ratmountfall : spr_player_ratmountgroundpoundfall;
}
static Sprite dash_jump_pose(const obj_player& rider) {
  return rider.vedir ? spr_player_ratmountdashjump : spr_lonevavevar_dashjump;
}

bool asks_to_jump(const obj_player& rider) {
  return rider.input_buffer_jump > 0 && rider.can_jump && !is_driven(rider);
}

static Sprite jumping_pose(const obj_player& rider) {
  if (rider.in_full_dash() && rider.key_attack) return dash_jump_pose(rider);
  return rider.vedir ? spr_player_ratmountjump : spr_player_ratmountgroundpound;
}

void start_jump(obj_player& rider) {
  rider.jump_off();
  rider.state = states::ratmountjump;
  rider.show(jumping_pose(rider));
}

void start_fall(obj_player& rider) {
  rider.state = states::ratmountjump;
  rider.jumpAnim = false;
  rider.sprite = rider.in_full_dash() ? dash_jump_pose(rider) : falling_pose(rider);
}

// ---- In a jump or a fall -----------------------------------------------------------------------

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

static void land_from_leap(obj_player& rider) {
  create_particle(rider.x, rider.y, Puff::landing);
  rider.state = states::ratmount;
  rider.jumpstop = false;
  rider.frame = 0;
  rider.landAnim = rider.vedir && !rider.key_attack;
  if (rider.landAnim) rider.sprite = spr_player_ratmountland;
}

static void steer_in_leap(obj_player& rider) {
  gain_riding_pace(rider);
  if (rider.move != -rider.xscale) return;
  rider.xscale = rider.move;
  rider.ratmount_movespeed = trot;
}

// An attack can begin in the frame of a landing or a new jump, which then decides the state and the pose.
void obj_player::scr_player_ratmountjump() {
  move = key_left + key_right;
  frame_speed = sprite == spr_lonevavevar_dashjump ? 0.6 : 0.35;
  cut_jump(10);
  hsp = movespeed;
  if (!dash_on(*this)) return;
  wear_off_pad(*this);
  if (!is_driven(*this)) steer_in_leap(*this);
  go_on_from_leap(*this);

  if (scr_check_groundpound(*this)) {
    puff_rat_away(*this);
    start_pound(*this);
  }
  punch_or_kick(*this);
  if (asks_to_jump(*this) && !touching<obj_grindrail>(x, y + 5)) start_jump(*this);
  else if (key_jump && vedir) start_bounce(*this);
  else if (stands()) land_from_leap(*this);
  ratmount_dotaunt(*this);
}

// ---- On a balloon, off a ramp, and after a hit -------------------------------------------------

static void spit_out_balloon(obj_player& rider) {
  sound_event_one_shot_3d("event:/sfx/rat/deflateeat", rider.x, rider.y);
  create_particle(rider.x, rider.y, Puff::deflate);
  rider.input_buffer_jump = 0;
  rider.input_buffer_jump_negative = 10;
  rider.state = states::ratmountjump;
  rider.show(spr_player_ratmountballoonend1);
  rider.jumpAnim = rider.jumpstop = true;
  rider.vsp = -20;
}

// The rat has swallowed a balloon.
void obj_player::scr_player_ratmountballoon() {
  sprite = spr_player_ratmountballoon;
  frame_speed = 0.35;
  steer_rider(*this, trot);
  vsp = vsp < 2 ? vsp + 0.1 : 2;  // the balloon sinks slowly
  --balloonbuffer;
  if (balloonbuffer < 0 || key_jump) spit_out_balloon(*this);
}

// The jump off a ramp.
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

// A rider who was hit falls with his back to the way that he flies.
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
