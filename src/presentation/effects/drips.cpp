// Drops that fall from the ceiling now and then.

#include "frame/utilities.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

DEFINE_KIND(obj_dripspawner)
DEFINE_KIND(obj_drip)

static void wait_for_drop(obj_dripspawner& ceiling) {
  ceiling.alarms[obj_dripspawner::next_drop] = chance_of_looks.whole(300, 600);
}

void obj_dripspawner::create() { wait_for_drop(*this); }
void obj_dripspawner::alarm(int) {
  if (chance_of_looks.one_in(4)) make<obj_drip>(x, y);
  wait_for_drop(*this);
}

// A drop forms at the ceiling, as long as its picture plays, and then falls.
void obj_drip::create() {
  sprite = spr_drip;
  frame_speed = 0.35;
  depth = -1;
}
void obj_drip::animation_end() {
  frame = frames() - 1;
  frame_speed = 0;
  vsp = 10;
}
void obj_drip::step() {
  y += vsp;
  const bool has_landed = vsp != 0 && scr_solid(x, y + 1);
  if (has_landed || y > room_height()) destroy(*this);
}
