// The uppercut, and what throws him back.

#include "player/core/player.h"

void obj_player::scr_pummel() {
  sprite = chance.one_of({spr_suplexmash1, spr_suplexmash2, spr_suplexmash3, spr_suplexmash4, spr_punch});
  frame = 0;
  state = states::tackle;
  movespeed = 4;
  vsp = -3;
}
