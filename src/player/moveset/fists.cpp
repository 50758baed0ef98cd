// Three moves with the fists. The names of their states mislead: `punch` is the uppercut, `tackle` the recoil from a
// blow at something hard, and `pummel` the beating of an enemy that the player holds.

#include "frame/utilities.h"
#include "player/core/player.h"

// The uppercut. `movespeed` has the sign of its direction here.
void obj_player::scr_player_punch() {
  move = key_left + key_right;
  landAnim = true;
  jumpstop = false;
  frame_speed = 0.4;
  hsp = movespeed;
  constexpr double top_speed = 4;
  movespeed = Approach(movespeed, top_speed * move, 0.5);
  if (move != 0) dir = move;
  if (ended(spr_breakdanceuppercut)) sprite = spr_breakdanceuppercutend;
  if (vsp < 0) leave_copy();
  if (!stands()) return;
  if (hsp != 0) dir = xscale = sign(hsp);
  movespeed = std::abs(movespeed);
  state = states::normal;
}

// Begins the recoil.
void obj_player::scr_pummel() {
  state = states::tackle;
  show(chance.one_of({spr_suplexmash1, spr_suplexmash2, spr_suplexmash3, spr_suplexmash4, spr_punch}));
  movespeed = 4;
  vsp = -3;
}

void obj_player::scr_player_tackle() {
  forget_poses();
  hsp = -xscale * movespeed;
  if (stands()) state = states::normal;
  play_once(0.35);
}

// The enemy chooses the pose of each blow, and ends this state.
void obj_player::scr_player_pummel() {
  frame_speed = 0.35;
  movespeed = std::max(movespeed - 1, 0.0);
  hsp = xscale * movespeed;
  const bool blow_is_over = sprite != spr_grab && at_last_frame();
  if (blow_is_over) show(spr_grab);
}
