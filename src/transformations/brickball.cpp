/*
 * Turns the player's `vedir` flag into a waiting obj_brickcomeback where he stands; without the
 * flag, as on a second call, nothing happens.
 */
#include "transformations/brickball.h"

#include "player/core/player.h"
#include "presentation/effects/effects.h"

DEFINE_KIND(obj_brickball)
DEFINE_KIND(obj_ratmountgroundpound)
DEFINE_KIND(obj_brickcomeback)

void leave_rat_behind(obj_player& player) {
  if (!player.vedir) return;
  make<obj_brickcomeback>(player.x, player.y).wait = true;
  make<obj_genericpoofeffect>(player.x, player.y);
  player.vedir = false;
}
