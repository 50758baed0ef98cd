/*
 * Runs two marks shown at enemies: sweat that stays beside its enemy while the scared sprite
 * shows, and tinted still copies that blink through shared alpha until their alarms end them.
 */
#include "attic/presentation/effects.h"

#include "player/core/player.h"
#include "presentation/effects/afterimages.h"
#include "sprites.h"

DEFINE_KIND(obj_sweat)
DEFINE_KIND(obj_afterimage)

void obj_sweat::create() {
  sprite = spr_sweat;
  frame_speed = 0.35;
  if (const auto* player = first<obj_player1>()) scale_x = player->facing();
}

void obj_sweat::step() {
  const bool follows_nobody = followid == AnyRef();  // a room has placed it
  if (follows_nobody) return;
  // The reference is tested first, so that no sprite is read from an enemy that is gone.
  const bool is_scared = followid && followid->sprite == followid->scaredspr;
  if (!is_scared) return destroy(*this);
  x = followid->x - 50 * scale_x;
  y = followid->y - 50;
  scale_x = followid->scale_x;
}

void obj_afterimage::create() {
  tint = chance_of_looks.one_of({afterimage_color1, afterimage_color2});
  frame_speed = 0;
  alarms[ends] = 15;
  alarms[hides_all] = 3;
}

// Each copy hides them all once, and then shows them all every three frames.
void obj_afterimage::alarm(int which) {
  if (which == ends) return destroy(*this);
  for (auto& each : all<obj_afterimage>()) each.alpha = which == hides_all ? 0 : 1;
  // A copy left alone hides at frame 3, shows at 6, 9 and 12, and ends at 15.
  alarms[shows_all] = 3;
}
