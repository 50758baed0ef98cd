/*
 * A touch clears shotgunAnim and drops the shotgun as remains; as the flag is also the test, later
 * frames of the same touch do nothing.
 */
#include "transformations/metaldetector.h"

#include "enemies/framework/remains.h"
#include "sprites.h"

DEFINE_KIND(obj_metaldetector)

obj_metaldetector::obj_metaldetector() {
  sprite = spr_metaldetector;
  frame_speed = 0.1;
  depth = 1;
}

void obj_metaldetector::touch(obj_player& player) {
  if (!player.shotgunAnim) return;
  player.shotgunAnim = false;
  sound_event_one_shot_3d("event:/sfx/misc/detransfo", player.x, player.y);
  make<obj_sausageman_dead>(player.x, player.y).sprite = spr_shotgunback;  // the shotgun falls off him
}
