// On foot: standing, walking, and what starts from there.

#include "level/objects/solids.h"
#include "player/core/player.h"

// STAND-IN: walks, jumps, and runs faster while dash is held
void obj_player::scr_player_normal() {
  move = key_left + key_right;
  movespeed = move == 0 ? 0 : key_attack ? 12 : 6;
  hsp = move * movespeed;
  if (move != 0) xscale = move;
  sprite = move == 0 ? spr_idle : spr_move;
  frame_speed = 0.35;
  if (key_down && touching<obj_platform>(x, y + 1)) ++y;  // inside a platform nothing holds him

  if (input_buffer_jump > 0 && can_jump) {
    input_buffer_jump = 0;
    vsp = -11;
    sprite = spr_jump;
    frame = 0;
    jumpstop = false;
    state = states::jump;
  } else if (!grounded) {
    sprite = spr_fall;
    state = states::jump;
  }
}
