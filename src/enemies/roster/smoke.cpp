#include "enemies/roster/smoke.h"

#include "sprites.h"

DEFINE_KIND(obj_smokingprojectile)

obj_smokingprojectile::obj_smokingprojectile() {
  sprite = spr_smokingprojectile_puff;
  frame_speed = 0.35;
  depth = -8;
}

void obj_smokingprojectile::touch(obj_player& player) {
  constexpr int thins_out = 10;  // frame
  if (chokes && picture() < thins_out) player.scr_hurtplayer(*this);
}
