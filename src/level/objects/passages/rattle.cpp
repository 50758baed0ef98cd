/*
 * Times and draws the shaking of a locked thing; a new press of up starts the count again.
 */
#include "level/objects/passages/rattle.h"

#include "engine/draw.h"
#include "player/core/player.h"
#include "sprites.h"

constexpr int lasts = 100, shaking = 30;  // frames

void Rattle::answer(const obj_player& player) {
  if (!player.key_up2 || !player.grounded || !player.is(traits::walks_in | traits::rides_in)) return;
  left = lasts;
}

void Rattle::draw(const Instance& locked, Point lock) const {
  const bool shakes = left > lasts - shaking;
  // The side changes every three frames: 99 / 3 is odd and gives 1, 98 / 3 is even and gives -1.
  const int way = !shakes ? 0 : left / 3 % 2 ? 1 : -1;
  draw::sprite(locked.sprite, locked.frame, locked.x + 3 * way, locked.y);
  draw::sprite(spr_lock, 0, locked.x + lock.x, locked.y + lock.y, {.angle = 14.0 * way});
}
