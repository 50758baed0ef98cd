#include "player/core/player.h"

// The state of the console's `noclip`. The direction keys fly the player through everything. Jump or slap ends it.
void obj_player::scr_player_debugstate() {
  const double speed = key_attack ? 10 : 6;  // pixels a frame
  visible = true;
  tint = white;
  hsp = (key_left + key_right) * speed;
  vsp = (key_down - key_up) * speed;
  sprite = spr_idle;
  frame_speed = 1;
  const bool ends = key_jump || key_slap2;
  if (ends) {
    frame_speed = 0.35;
    state = states::normal;
  }
}
