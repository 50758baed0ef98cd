#include "enemies/monsters/suited_follower.h"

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

// The number that is shown rises as soon as the figure is fast, and falls slowly.
void obj_pepanimatronicfollow::end_step() {
  const Point before{x, y};
  obj_followcharacter::end_step();
  const double moved = distance_between_points(before.x, before.y, x, y);
  constexpr double runs = 10, races = 15;  // pixels a frame
  const double pace = moved >= races ? 2 : moved >= runs ? 1 : 0;
  global.monsterspeed = std::max(global.monsterspeed - 0.01, pace);
}
