/*
 * Lets scripts change state and picture together, turn the player by his keys, and spend one
 * buffered press on one jump.
 */
#include "attic/player/forms.h"

#include "player/core/player.h"

void go_into(obj_player& player, int state, Sprite pose) {
  player.state = state;
  player.show(pose);
}

void face_keys(obj_player& player) {
  player.move = player.key_left + player.key_right;
  // At 0 he keeps his last side.
  if (player.move != 0) player.xscale = player.move;
}

bool presses_jump(const obj_player& player) { return player.can_jump && player.input_buffer_jump > 0; }

void take_off(obj_player& player, double speed) {
  player.input_buffer_jump = 0;
  player.vsp = speed;
}
