#include "enemies/monsters/suit.h"

#include "frame/utilities.h"
#include "global.h"
#include "sprites.h"

DEFINE_KIND(obj_pepanimatronicfollow)

void obj_pepanimatronicfollow::create() {
  obj_followcharacter::create();
  sprite = walkspr = idlespr = spr_pepanimatronic;
  global.pepanimatronic = true;
  global.monsterspeed = 0;
}

void obj_pepanimatronicfollow::room_start() {
  obj_followcharacter::room_start();
  if (!global.pepanimatronic) remove(*this);
}

void obj_pepanimatronicfollow::end_step() {
  const Point before{x, y};
  obj_followcharacter::end_step();
  const double moved = distance_between_points(before.x, before.y, x, y);
  double speed = 0;
  if (moved >= 10) speed = 1;
  if (moved >= 15) speed = 2;
  global.monsterspeed = std::max(global.monsterspeed - 0.01, speed);
}
