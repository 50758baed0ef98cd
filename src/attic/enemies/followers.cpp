/*
 * Each follower copies its enemy's place and direction in every step, and destroys itself once
 * `baddieID` is empty. The contact box also turns a bullet or a player's blow into the enemy's
 * death.
 */
#include "attic/enemies/followers.h"

#include "presentation/effects/effects.h"

DEFINE_KIND(FollowsEnemy)
DEFINE_KIND(obj_baddiecollisionboxother)

void FollowsEnemy::follow() {
  x = baddieID->x;
  y = baddieID->y;
  scale_x = baddieID->scale_x;
}

void FollowsEnemy::step() {
  if (!baddieID) return destroy(*this);
  follow();
}

// ---- The older contact box ---------------------------------------------------------------------

void obj_baddiecollisionboxother::touch(obj_player& player) {
  const bool strikes = player.instakillmove || player.is(traits::grabs);
  if (!baddieID || !baddieID->stun || !strikes) return;
  player.scr_pummel();
  kill();
}

void obj_baddiecollisionboxother::kill() {
  // The bullet's touch() calls this without a check of its own, so an empty reference has to be
  // caught here.
  if (!baddieID) return;
  sound_event_one_shot_3d("event:/sfx/enemies/kill", x, y);
  make<obj_bangeffect>(x, y);
  burst(*this);
  destroy(*baddieID);
  destroy(*this);
}
