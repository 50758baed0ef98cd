// The rider on the ground: run, dash and skid. `movespeed` is his speed, negative to the left except in a skid, and
// `ratmount_movespeed` its limit, which a dash raises.

#include "frame/utilities.h"
#include "player/core/effects.h"
#include "player/core/frame.h"
#include "player/core/obstacles.h"
#include "player/core/riders_rat.h"
#include "player/moveset/shared.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"
#include "transformations/form.h"
#include "transformations/rider/rider.h"

// Forms and scenes leave the player in a state of the chef. This puts the rider into his own state that matches it.
void return_to_riding(obj_player& player) {
  const bool moves_like_chef = player.is(traits::plain) || player.state == states::crouch;
  if (!player.isvavevar || !moves_like_chef) return;
  if (player.state == states::crouch) {
    hand_over(player, states::ratmountcrouch);
    player.sprite = spr_lonevavevar_crouch;
  } else if (player.grounded && player.vsp >= 0) {
    hand_over(player, states::ratmount);
    player.sprite = player.vedir ? spr_player_ratmountidle : spr_lonevavevar_idle;
  } else {
    hand_over(player, states::ratmountjump);
    player.sprite = falling_pose(player);
  }
  player.jumpAnim = player.landAnim = false;
}

// ---- Shared by ground and air ------------------------------------------------------------------

static void end_dash(obj_player& rider) {
  rider.vavevardash = false;
  rider.ratmount_movespeed = trot;
}

bool rides_into_wall(const obj_player& rider) {
  return meets_wall(rider, rider.hsp, {Gives::breakable}) || meets_wall(rider, sign(rider.hsp), {Gives::breakable});
}

static bool loses_dash(const obj_player& rider) {
  const bool lets_go = rider.state == states::ratmount && !rider.key_attack;  // in the air the key does not count
  constexpr double slowest_dash = 6;
  const double speed = std::abs(rider.movespeed);
  const bool too_slow = speed <= slowest_dash || (speed < trot && rider.move != rider.xscale);
  // A block that this frame's move breaks does not end the dash.
  const bool at_wall = meets_wall(rider, rider.xscale) && !gives_way(rider, rider.hsp, 0, {Gives::breakable});
  return lets_go || too_slow || at_wall;
}

static void throw_rider_back(obj_player& rider) {
  sound_event_one_shot_3d("event:/sfx/pep/groundpound", rider.x, rider.y);
  if (rider.state == states::ratmount) make<obj_bumpeffect>(rider.x + 15 * rider.xscale, rider.y + 10);
  rider.state = states::bump;
  rider.show(rider.vedir ? spr_player_ratmountbump : spr_lonevavevar_bump);
  rider.hsp = -4 * rider.xscale;
  rider.vsp = -5;
  shake(4, 5);
}

bool dash_on(obj_player& rider) {
  const bool was_in_full_dash = rider.in_full_dash();
  if (loses_dash(rider)) end_dash(rider);
  const bool breaks_through = rider.vavevardash;  // any wall that does not break has just ended the dash
  if (breaks_through || !rides_into_wall(rider)) return true;
  rider.movespeed = 0;
  if (!was_in_full_dash || rider.step_up()) return true;
  throw_rider_back(rider);
  return false;
}

bool is_driven(const obj_player& rider) { return rider.gusdashpadbuffer > 0; }

void wear_off_pad(obj_player& rider) {
  if (!is_driven(rider)) return;
  if (rider.movespeed != 0) rider.xscale = sign(rider.movespeed);
  --rider.gusdashpadbuffer;
}

void steer_rider(obj_player& rider, double top_speed, double gain) {
  rider.move = rider.key_left + rider.key_right;
  rider.hsp = rider.movespeed;
  rider.movespeed = Approach(rider.movespeed, rider.move * top_speed, rider.move != 0 ? gain : 0.5);
}

void gain_riding_pace(obj_player& rider) {
  const double wanted = rider.move == rider.xscale ? rider.xscale * rider.ratmount_movespeed : 0;
  rider.movespeed = Approach(rider.movespeed, wanted, 0.5);
}

// ---- On the ground -----------------------------------------------------------------------------

static void show_dash(obj_player& rider) {
  const bool reaches_full_dash = rider.in_full_dash() && !rider.vavevardash;
  if (reaches_full_dash) {
    rider.vavevardash = true;
    make<obj_jumpdust>(rider.x, rider.y).scale_x = rider.xscale;
  }
  if (rider.in_full_dash() || is_driven(rider)) keep_effect<obj_chargeeffect>(rider, rider.chargeeffectid);
}

static void turn_rider(obj_player& rider) {
  if (rider.move == 0 || rider.move == rider.xscale || is_driven(rider)) return;
  rider.xscale = rider.move;
  const bool is_slow = std::abs(rider.movespeed) <= 2 || std::abs(rider.hsp) <= 2;
  if (is_slow || !rider.grounded) return;  // turns at once, without a skid
  sound_event_one_shot_3d("event:/sfx/pep/backslide", rider.x, rider.y);
  rider.state = states::ratmountskid;
  rider.movespeed = std::abs(rider.movespeed);
}

static void idle_on_rat(obj_player& rider) {
  constexpr int bored = 150, longest_wait = 400;  // frames
  rider.idle = std::min(rider.idle + 1, longest_wait);
  if (rider.ended(spr_player_ratmountidleanim)) rider.idle = 0;
  if (rider.idle < bored) rider.sprite = spr_player_ratmountidle;
  else if (rider.sprite != spr_player_ratmountidleanim) rider.show(spr_player_ratmountidleanim);
}

static Sprite running_pose(const obj_player& rider, bool dashes) {
  if (dashes) return rider.vedir ? spr_player_ratmountmach3 : spr_lonevavevar_mach3;
  if (rider.key_attack) return rider.vedir ? spr_player_ratmountattack : spr_lonevavevar_dash;
  return rider.vedir ? spr_player_ratmountmove : spr_lonevavevar_walk;
}

static void end_landing(obj_player& rider) {
  rider.landAnim = false;
  if (rider.sprite == spr_player_ratmountland) rider.show(spr_player_ratmountidle);
}

static double pace_of_rat(const obj_player& rider, bool dashes) {
  if (dashes) return 0.4;
  const double speed = std::abs(rider.movespeed);
  return speed > 2 ? speed / 12 : 0.35;
}

static void show_ride(obj_player& rider, bool moves) {
  const bool dashes = rider.in_full_dash() || is_driven(rider);
  rider.frame_speed = 0.35;
  if (moves) rider.idle = 0;
  if (!rider.vedir) {
    rider.sprite = moves ? running_pose(rider, dashes) : spr_lonevavevar_idle;
  } else if (rider.landAnim) {
    if (rider.at_last_frame()) end_landing(rider);
  } else if (!moves) {
    idle_on_rat(rider);
  } else {
    rider.sprite = running_pose(rider, dashes);
    rider.frame_speed = pace_of_rat(rider, dashes);
  }
}

static void leave_footprints(obj_player& rider) {
  if (!tick_every(rider.steppybuffer, 19)) return;
  create_particle(rider.x, rider.y + feet_below, Puff::step);
  if (rider.sprite != spr_player_ratmountattack) sound_event_one_shot_3d("event:/sfx/pep/step", rider.x, rider.y);
}

static void choose_riding_speed(obj_player& rider) {
  if (is_driven(rider)) {
    rider.ratmount_movespeed = rider.full_dash;
    rider.movespeed = rider.xscale * rider.full_dash;
  } else if (rider.state == states::ratmountskid) {
    rider.movespeed = Approach(rider.movespeed, 0, 0.5);  // turn_rider() has made it positive
  } else {
    gain_riding_pace(rider);
  }
}

// If several moves begin in one frame, the last one decides the state and the pose: a punch replaces a jump, a crouch
// replaces a punch, and a taunt replaces all of them.
static void begin_next_move(obj_player& rider) {
  if (rider.state == states::ratmount && asks_to_jump(rider)) start_jump(rider);
  else if (!rider.grounded) start_fall(rider);
  const bool gathers_dash = rider.key_attack && rider.grounded && !meets_wall(rider, rider.xscale);
  if (gathers_dash) rider.ratmount_movespeed = Approach(rider.ratmount_movespeed, rider.full_dash, 0.15);
  if (!is_driven(rider)) punch_or_kick(rider);
  if (rider.in_full_dash()) rider.leave_cloud(obj_dashcloud::kind);
  const bool wants_to_crouch = rider.key_down && rider.stands() && !is_driven(rider);
  if (wants_to_crouch || rider.is_stuck()) {
    hand_over(rider, states::ratmountcrouch);
    leave_rat_behind(rider);
  }
  ratmount_dotaunt(rider);
}

void obj_player::scr_player_ratmount() {
  move = key_left + key_right;
  hsp = movespeed;
  if (!dash_on(*this)) return;
  show_dash(*this);
  turn_rider(*this);
  wear_off_pad(*this);
  choose_riding_speed(*this);

  const bool moves = hsp != 0 && !meets_wall(*this, sign(hsp));
  show_ride(*this, moves);
  if (moves && stands()) leave_footprints(*this);
  begin_next_move(*this);
}

// The jump goes on the way in which the rider slides, so that he turns back to it.
static void jump_out_of_skid(obj_player& rider) {
  const bool still_skids = rider.state == states::ratmountskid;
  if (still_skids) rider.xscale = -rider.xscale;
  rider.movespeed = rider.hsp;
  start_jump(rider);
}

// The rider already faces the new way, and slides on backwards.
void obj_player::scr_player_ratmountskid() {
  move = key_left + key_right;
  hsp = -xscale * movespeed;
  movespeed = Approach(movespeed, 0, 0.8);
  sprite = vedir ? spr_ratmount_skid : spr_lonevavevar_skid;
  frame_speed = 0.4;
  end_dash(*this);
  if (sunk_to(movespeed, 0)) {
    movespeed = 0;
    state = states::ratmount;
  }
  if (input_buffer_jump > 0 && can_jump) jump_out_of_skid(*this);
  punch_or_kick(*this);
  leave_cloud(obj_dashcloud::kind);
}
