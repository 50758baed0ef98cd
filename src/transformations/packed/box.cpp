// The player in a box, into which a press has packed him (box_press.h), is low and light. He flaps upwards, each time
// more weakly, and spins through blocks.
//
// A dash pad makes the box dash (`boxxeddash`) until it is slow. At first (`boxxeddashbuffer`) the pad still drives it:
// it then dashes on however slow it is, and on the ground the player cannot steer.

#include "frame/utilities.h"
#include "input/devices.h"
#include "player/core/effects.h"
#include "player/core/obstacles.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"
#include "sprites.h"
#include "transformations/form.h"

static constexpr double top_speed = 12, top_speed_in_air = 8;  // pixels a frame

static bool is_driven_by_pad(const obj_player& player) { return player.boxxeddashbuffer > 0; }
static bool is_being_packed(const obj_player& player) { return player.sprite == player.spr_boxxedpepintro; }

static void begin_box_frame(obj_player& player) {
  player.move = player.key_left + player.key_right;
  player.frame_speed = player.boxxeddash ? std::abs(player.movespeed) / 15 : 0.5;
  player.doublejump = false;
  player.dir = player.xscale;
  const bool is_slow = std::abs(player.hsp) <= 2;
  if (is_slow && !is_driven_by_pad(player)) player.boxxeddash = false;
  if (!is_being_packed(player)) player.hsp = player.movespeed + player.ride_conveyor();
  if (meets_wall(player, player.xscale)) {
    if (player.move == player.xscale) player.movespeed = 0;
    if (sign(player.hsp) == player.xscale) player.boxxeddashbuffer = 0;
  }
}

static void push_box(obj_player& player, double top) {
  constexpr double push = 0.8, friction_in_dash = 0.25;  // pixels a frame, in each frame
  if (player.move == 0) {
    player.movespeed = Approach(player.movespeed, 0, player.boxxeddash ? friction_in_dash : push);
  } else if (player.move == player.xscale) {
    if (player.movespeed * player.xscale < top - tolerance) player.movespeed += push * player.xscale;
  } else if (player.boxxeddash) {  // brakes, but does not turn
    player.movespeed = Approach(player.movespeed, 0, push);
  } else {
    player.xscale = player.move;
  }
}

static void flap(obj_player& player) {
  player.state = states::boxxedpepjump;
  player.show(spr_boxxedpep_flap);
  player.vsp = -player.boxxedpepjump;  // the speed of the next flap, not the state of that name
  player.jumpstop = false;
  player.input_buffer_jump = 0;
  shed_clouds(player, 7);
  GamepadSetVibration(0, 0.4, 0.4, 0.65);
  sound_event_one_shot_3d("event:/sfx/boxxed/flap", player.x, player.y);
}

static void spin_box(obj_player& player) {
  player.input_buffer_slap = 0;
  player.state = states::boxxedpepspin;
  player.show(spr_boxxedpep_spin);
  player.boxxedspinbuffer = 25;
  player.movespeed = top_speed * player.xscale;
  make<obj_crazyrunothereffect>(player.x, player.y).scale_x = player.xscale;
}

// ---- On the ground ------------------------------------------------------------------------------

static void patter(obj_player& player) {
  step_every(player, 14);
  const bool was_heard = player.steppy;
  player.steppy = player.at_last_frame();
  if (player.steppy && !was_heard) sound_event_one_shot_3d("event:/sfx/boxxed/step", player.x, player.y);
}

static void show_box(obj_player& player) {
  if (player.shows(player.spr_boxxedpepdash, player.spr_boxxedpepdashstart)) player.show(player.spr_boxxedpepdashend);
  if (player.ended(player.spr_boxxedpepintro) || player.ended(player.spr_boxxedpepdashend))
    player.sprite = player.spr_boxxedpepidle;
  const bool keeps_pose = player.shows(player.spr_boxxedpepintro, spr_boxxedpep_flap, player.spr_boxxedpepdashend);
  if (!player.grounded || keeps_pose) return;
  player.sprite = player.movespeed != 0 ? player.spr_boxxedpepwalk : player.spr_boxxedpepidle;
}

// A box that a pad drives goes on in the air as on the ground.
static void fall_off_edge(obj_player& player) {
  const bool flaps = player.sprite == spr_boxxedpep_flap;
  if (player.grounded || is_driven_by_pad(player) || is_being_packed(player) || flaps) return;
  player.sprite = player.spr_boxxedpepair;
  player.state = states::boxxedpepjump;
}

void obj_player::scr_player_boxxedpep() {
  mask = spr_crouchmask;
  begin_box_frame(*this);
  cut_jump(2);
  if (stands()) {
    jumpstop = false;
    boxxedpepjump = 10;
  }
  // In the air the pad's drive ends twice as fast: each step of the player counts it down, too.
  if (!grounded && is_driven_by_pad(*this)) --boxxeddashbuffer;
  const bool takes_off = input_buffer_jump > 0 && can_jump && has_headroom();
  if (takes_off) {
    make<obj_highjumpcloud2>(x, y);
    flap(*this);
  }
  if (!is_driven_by_pad(*this) && !is_being_packed(*this)) push_box(*this, top_speed);
  show_box(*this);
  fall_off_edge(*this);
  if (input_buffer_slap > 0) {  // also in place of a flap or a fall that has just begun
    spin_box(*this);
    GamepadSetVibration(0, 0.8, 0.8, 0.65);
  }
  if (grounded && sprite == spr_boxxedpepwalk) patter(*this);
}

// ---- In the air ---------------------------------------------------------------------------------

void obj_player::scr_player_boxxedpepjump() {
  begin_box_frame(*this);
  if (vsp < 0) cut_jump(5);
  push_box(*this, top_speed_in_air);
  constexpr double weakest_flap = 4;
  if (grounded && vsp >= 0) {
    state = states::boxxedpep;
    sprite = spr_boxxedpepidle;
  } else if (key_jump && boxxedpepjump > weakest_flap) {
    boxxedpepjump *= 0.9;
    flap(*this);
  }
  if (ended(spr_boxxedpep_flap)) sprite = spr_boxxedpepair;
  if (input_buffer_slap > 0) spin_box(*this);
}

// ---- The spin -----------------------------------------------------------------------------------

void obj_player::scr_player_boxxedpepspin() {
  frame_speed = 0.5;
  doublejump = true;
  hsp = movespeed + ride_conveyor();
  movespeed = Approach(movespeed, 0, 0.1);
  if (meets_wall(*this, hsp, {Gives::breakable, Gives::rat, Gives::tumbling_rat})) {
    movespeed = -6 * sign(hsp);
    make<obj_bangeffect>(x + hsp, y);
    sound_event_one_shot_3d("event:/sfx/boxxed/step", x, y);
    GamepadSetVibration(0, 0.4, 0.4, 0.65);
  }
  const bool spins_on = key_slap && !sunk_to(std::abs(movespeed), 3);
  if (boxxedspinbuffer > 0 || spins_on) return;
  state = states::boxxedpepjump;
  sprite = spr_boxxedpepair;
}
