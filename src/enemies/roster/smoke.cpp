#include "enemies/roster/smoke.h"

#include "presentation/effects/effects.h"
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

void smoke_after_shot(const Instance& cannon) {
  constexpr double ahead = 35;  // pixels
  for (int i = 0; i < 5; ++i) {
    auto& smoke = make<obj_firemouthflame>(cannon.x + ahead * sign(cannon.scale_x), cannon.y);
    smoke.sprite = spr_cloudeffect;  // a cloud that flies like a flame
    smoke.frame_speed = 0.35;
    smoke.depth = cannon.depth - 1;
  }
}
