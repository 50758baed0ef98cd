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

void obj_towerclock::step() { minutes_ += 1 / 60.0; }

void obj_towerclock::draw() {
  draw::sprite(spr_towerclock_hours, 0, x, y, {.angle = minutes_ / -2});
  draw::sprite(spr_towerclock_minutes, 0, x, y, {.angle = minutes_ * -6});
}

obj_towerbell::obj_towerbell() { sprite = spr_towerbell; }

template <class Who>
static int how_many_fall() {
  int falling = 0;
  for (const auto& who : all<Who>()) falling += !who.grounded && who.vsp > 4;
  return falling;
}

void obj_towerbell::step() {
  depth = layer("Backgrounds_2").depth - 0.5;  // every frame: the layer gets its depth after the bell was made
  const int falling = how_many_fall<obj_player>() + how_many_fall<obj_baddie>();
  const bool somebody_lands = falling < fell_before_;
  fell_before_ = falling;
  const bool rings_on = exists<obj_zadivadaz_finalecutscene>() && std::abs(swing_) + std::abs(speed_) < 8;
  if (somebody_lands || rings_on) speed_ += x < room_width() / 2 ? 2.5 : -2.5;
  constexpr double pull = 0.02, friction = 0.985;  // shares of the swing and of the speed, in a frame
  speed_ = (speed_ - swing_ * pull) * friction;
  swing_ += speed_;
  clapper_ += (swing_ * 0.4 - clapper_) * 0.1;  // follows the bell late, and less far
}

void obj_towerbell::draw() {
  draw::sprite(spr_towerbell_clapper, 0, x, y, {.angle = clapper_});
  draw::sprite(spr_towerbell, 0, x, y, {.angle = swing_});
}

obj_towerflags::obj_towerflags() {
  sprite = spr_towerflags;
  frame_speed = 0.07;
  depth = -100;  // in front of the fighters, behind a white flash
}
