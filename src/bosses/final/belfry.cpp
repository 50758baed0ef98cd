#include "bosses/final/belfry.h"

#include "bosses/final/finale.h"
#include "enemies/framework/baddie.h"
#include "engine/draw.h"
#include "frame/utilities.h"
#include "player/core/player.h"
#include "sprites.h"

DEFINE_KIND(obj_towerclock)
DEFINE_KIND(obj_towerbell)
DEFINE_KIND(obj_towerflags)

obj_towerclock::obj_towerclock() { depth = 55; }

void obj_towerclock::step() { minutes += 1 / 60.0; }

void obj_towerclock::draw() {
  constexpr double hour_hand = -0.5, minute_hand = -6;  // degrees a minute; below 0 is clockwise
  draw::sprite(spr_towerclock_hours, 0, x, y, {.angle = minutes * hour_hand});
  draw::sprite(spr_towerclock_minutes, 0, x, y, {.angle = minutes * minute_hand});
}

obj_towerbell::obj_towerbell() { sprite = spr_towerbell; }

template <class Figure>
static int how_many_fall() {
  int falling = 0;
  for (const auto& figure : all<Figure>())
    if (!figure.grounded && figure.vsp > 4) ++falling;
  return falling;
}

// Whether fewer players and enemies are in a fall than in the last frame.
bool obj_towerbell::somebody_lands() {
  const int falling_now = how_many_fall<obj_player>() + how_many_fall<obj_baddie>();
  const bool are_fewer = falling_now < falling_last_frame;
  falling_last_frame = falling_now;
  return are_fewer;
}

void obj_towerbell::step() {
  depth = layer("Backgrounds_2").depth - 0.5;  // every frame: the layer gets its depth after the bell was made
  const bool hangs_nearly_still = std::abs(swing) + std::abs(speed) < 8;
  const bool needs_push = exists<obj_zadivadaz_finalecutscene>() && hangs_nearly_still;
  if (somebody_lands() || needs_push) speed += x < room_width() / 2 ? 2.5 : -2.5;
  constexpr double pull = 0.02, friction = 0.985;  // shares of the swing and of the speed, in a frame
  speed = (speed - swing * pull) * friction;
  swing += speed;
  clapper += (swing * 0.4 - clapper) * 0.1;  // follows the bell late, and less far
}

void obj_towerbell::draw() {
  draw::sprite(spr_towerbell_clapper, 0, x, y, {.angle = clapper});
  draw::sprite(spr_towerbell, 0, x, y, {.angle = swing});
}

obj_towerflags::obj_towerflags() {
  sprite = spr_towerflags;
  frame_speed = 0.07;
  depth = -100;  // in front of the fighters, behind a white flash
}
