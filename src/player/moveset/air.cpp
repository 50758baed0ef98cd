// In the air.

#include "player/core/player.h"

// STAND-IN: steers as on the ground
void obj_player::scr_player_jump() {
  move = key_left + key_right;
  movespeed = move == 0 ? 0 : key_attack ? 12 : 6;
  hsp = move * movespeed;
  if (move != 0) xscale = move;
  if (!key_jump2 && vsp < 0.5 && !jumpstop) {
    vsp /= 20;
    jumpstop = true;
  }
  if (grounded && vsp > 0) state = states::normal;
}
