#include "transformations/jetpack.h"

#include "player/core/player.h"
#include "sprites.h"

void scr_do_pepperpizzajump(obj_player& player) {
  player.state = states::jetpackjump;
  player.jumpstop = false;
  player.sprite = spr_player_jetpackstart2;
}
