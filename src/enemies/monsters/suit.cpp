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

// Raises `global.monsterspeed` as soon as the player is fast, and lets it fall slowly.
void obj_pepanimatronicfollow::end_step() {
  const Point before{x, y};
  obj_followcharacter::end_step();
  const double moved = distance_between_points(before.x, before.y, x, y);
  double speed = 0;
  constexpr double runs = 10, races = 15;  // pixels a frame
  if (moved >= runs) speed = 1;
  if (moved >= races) speed = 2;
  global.monsterspeed = std::max(global.monsterspeed - 0.01, speed);
}
