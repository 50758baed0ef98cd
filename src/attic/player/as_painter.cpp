// The painter as a character of the player, "M": he charges with his shoulder. Only the console plays him.

#include "attic/player/forms.h"
#include "frame/added_rows.h"
#include "frame/utilities.h"
#include "input/read.h"
#include "player/core/player.h"
#include "player/moveset/taunt.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

// ---- The charge --------------------------------------------------------------------------------

static void charge_with_key(obj_player& player) {
  // The wall is looked for in the direction he faces before the held key may turn him.
  if (!player.key_attack || player.faces_wall()) return;
  if (player.move != 0) player.xscale = player.move;
  go_into(player, states::shoulderbash, spr_dizirozad_shoulderstart);
}

// The sprite tells the two phases apart. During the wind-up the speed is held at 12; in the loop
// it sinks by 0.5 a step, so it reaches 10 after four steps.
static void scr_player_shoulderbash(obj_player& player) {
  const bool winds_up = player.sprite == spr_dizirozad_shoulderstart;
  player.movespeed = winds_up ? 12 : Approach(player.movespeed, 10, 0.5);
  player.hsp = player.xscale * player.movespeed;
  player.frame_speed = 0.35;
  if (player.ended(spr_dizirozad_shoulderstart)) player.sprite = spr_dizirozad_shoulderloop;
  // `winds_up` was read before the sprite was swapped, so letting go of the key can't end the
  // charge in the very step in which the wind-up ends. A wall ends it in both phases.
  const bool lets_go = !winds_up && !player.key_attack;
  if (lets_go || player.faces_wall()) player.state = states::normal;
  player.cut_jump(20);
  if (presses_jump(player)) {
    take_off(player, player.jump_speed);
    player.jumpstop = false;
    scr_event_soundeffect(player.jumpsnd, player.x, player.y);
  }
  player.leave_cloud(obj_dashcloud::kind);
}

static const AddedRows<StateRow> painters_moves = {
    {states::shoulderbash, scr_player_shoulderbash, traits::deadly | traits::rams},
};

// ---- On foot and in the air --------------------------------------------------------------------

struct ChangeOfPace {
  double gain, loss;  // of speed, a frame
};

// Speed above 6, such as the 10 left over from a charge, sinks by 0.3 a step whatever key is held:
// 14 steps back to 6. Below that, only the key in the direction he faces adds speed; no key or the
// opposite one takes it away.
static double next_pace(const obj_player& player, const ChangeOfPace& by) {
  constexpr double top_speed = 6;
  if (player.movespeed > top_speed) return Approach(player.movespeed, top_speed, 0.3);
  if (player.move == player.xscale) return Approach(player.movespeed, top_speed, by.gain);
  return Approach(player.movespeed, 0, by.loss);
}

// He turns only at a standstill. At speed 6 on foot, the opposite key first brakes him by 0.5 a
// step for 12 steps, and the next step turns him.
static void move_as_m(obj_player& player, const ChangeOfPace& by) {
  player.move = player.key_left + player.key_right;
  if (player.movespeed == 0 && player.move != 0) player.xscale = player.move;
  player.movespeed = next_pace(player, by);
  player.hsp = player.xscale * player.movespeed;
  player.frame_speed = 0.35;
}

// At a `frame_speed` of 0.35 a drawing stays for about three steps, so this is true several times
// for one footfall. The unique creation keeps clouds from piling up.
static void raise_dust_of_steps(const obj_player& player) {
  constexpr int left_foot_lands = 4, right_foot_lands = 11;  // drawings of the walk
  const int drawing = player.picture();
  if (drawing == left_foot_lands || drawing == right_foot_lands)
    instance_create_unique<obj_cloudeffect>(player.x, player.y + 38);
}

static void walk_as_m(obj_player& player) {
  // Goes by the speed of the last step, as `move_as_m` runs further down. The branches for falling
  // and jumping come later, so that their pictures replace this one.
  player.sprite = player.movespeed > 0 ? player.spr_move : player.spr_idle;
  if (player.sprite == player.spr_move) raise_dust_of_steps(player);
  if (!player.grounded) {
    player.state = states::jump;
    player.sprite = player.spr_fall;
  }
  if (presses_jump(player)) {
    player.state = states::jump;
    player.jump_off();
    make<obj_highjumpcloud2>(player.x, player.y);
  }
  move_as_m(player, {.gain = 0.25, .loss = 0.5});
  // Stays behind `move_as_m`, which sets the `move` that the charge turns by. As it comes last, a
  // held key also overrides a fall or jump begun above.
  charge_with_key(player);
}

// Landing is settled first, so a ground pound found in the same step replaces `normal` with
// `freefall`.
static void fly_as_m(obj_player& player) {
  player.cut_jump(20);
  if (player.stands()) {
    player.state = states::normal;
    make<obj_landcloud>(player.x, player.y);
  }
  if (scr_check_groundpound(player)) {
    player.state = states::freefall;
    player.freefallsmash = 12;  // strikes heavily at once
    player.vsp = 14;
    player.sprite = player.spr_bodyslamfall;
  }
  move_as_m(player, {.gain = 0.15, .loss = 0.25});
  charge_with_key(player);
  scr_dotaunt(player);
}

// The state is read once a step: if `walk_as_m` changes it to `jump`, `fly_as_m` takes over in the
// next step. In other states, the charge among them, the answer is false and the state's own
// script runs.
static const AddedRows<StandIn> moves_of_m = {[](obj_player& player) {
  if (player.character != "M" || !player.in(states::normal, states::jump)) return false;
  if (player.state == states::normal) walk_as_m(player);
  else fly_as_m(player);
  return true;  // in place of the state's own script
}};
