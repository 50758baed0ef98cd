#include "player/core/player.h"

// Flies through everything, with the direction keys.
void obj_player::scr_player_debugstate() {
  const double speed = key_attack ? 10 : 6;
  visible = true;
  tint = white;
  hsp = (key_left + key_right) * speed;
  vsp = (key_down - key_up) * speed;
  sprite = spr_idle;
  frame_speed = 1;
  if (key_jump || key_slap2) {
    frame_speed = 0.35;
    state = states::normal;
  }
}
