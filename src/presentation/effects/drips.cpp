// Drops that fall from the ceiling now and then.

#include "frame/utilities.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

DEFINE_KIND(obj_dripspawner)
DEFINE_KIND(obj_drip)

void obj_dripspawner::create() { alarms[0] = chance_of_looks.whole(300, 600); }
void obj_dripspawner::alarm(int) {
  if (chance_of_looks.one_in(4)) make<obj_drip>(x, y);
  alarms[0] = chance_of_looks.whole(300, 600);
}

void obj_drip::create() {
  sprite = spr_drip;
  frame_speed = 0.35;
  depth = -1;
}
// The drop has formed, and falls.
void obj_drip::animation_end() {
  frame = frames() - 1;
  frame_speed = 0;
  vsp = 10;
}
void obj_drip::step() {
  y += vsp;
  if ((vsp && scr_solid(x, y + 1)) || y > room_height()) destroy(*this);
}
