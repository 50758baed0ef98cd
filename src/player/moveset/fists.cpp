// Three moves with the fists: the uppercut, the blow at something hard that throws the player back, and the pummelling
// of an enemy that he holds.

#include "frame/utilities.h"
#include "player/core/player.h"

// The state `punch` is the uppercut. `movespeed` has the sign of its direction here.
void obj_player::scr_player_punch() {
  move = key_left + key_right;
  landAnim = true;
  jumpstop = false;
  frame_speed = 0.4;
  hsp = movespeed;
  movespeed = Approach(movespeed, 4 * move, 0.5);
  if (move != 0) dir = move;
  if (ended(spr_breakdanceuppercut)) sprite = spr_breakdanceuppercutend;
  if (vsp < 0) leave_copy();
  if (!stands()) return;
  if (hsp != 0) dir = xscale = sign(hsp);
  movespeed = std::abs(movespeed);
  state = states::normal;
}

// A blow at something hard, which throws the player back. Its state is `tackle`; `pummel` is another move, see below.
void obj_player::scr_pummel() {
  show(chance.one_of({spr_suplexmash1, spr_suplexmash2, spr_suplexmash3, spr_suplexmash4, spr_punch}));
  state = states::tackle;
  movespeed = 4;
  vsp = -3;
}

void obj_player::scr_player_tackle() {
  forget_poses();
  hsp = -xscale * movespeed;
  if (stands()) state = states::normal;
  frame_speed = at_last_frame() ? 0 : 0.35;
}

// The player holds an enemy before him and pummels it. The enemy ends this state.
void obj_player::scr_player_pummel() {
  frame_speed = 0.35;
  movespeed = std::max(movespeed - 1, 0.0);
  hsp = xscale * movespeed;
  if (sprite != spr_grab && at_last_frame()) show(spr_grab);
}
