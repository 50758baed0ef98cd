/*
 * A touch sets the player's state, speed and timer for the ride; while `skateboarding` stays true,
 * further touches do nothing, so the timer is not refilled.
 */
#include "level/objects/movers/skateboard.h"

#include "presentation/effects/effects.h"
#include "sprites.h"

DEFINE_KIND(obj_skateboard)

obj_skateboard::obj_skateboard() { sprite = spr_skateboard; }
void obj_skateboard::touch(obj_player& player) {
  if (player.state == states::chainsaw || player.skateboarding) return;
  sound_event_one_shot_3d("event:/sfx/misc/honkhonk", x, y);
  make<obj_genericpoofeffect>(x, y);
  player.movespeed = 10;
  player.state = states::mach2;
  player.skateboarding = true;
  player.clowntimer = 300;
}
