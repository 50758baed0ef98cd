// The second player, whom nobody plays.

#include "player/core/player.h"

void obj_player2::create() {
  obj_player::create();
  isvavazuz = false;
}

void obj_player2::step() {
  visible = false;
  x = y = -1000;
  state = states::titlescreen;
}
