#include "attic/presentation/effects.h"

#include "engine/draw.h"
#include "frame/utilities.h"
#include "player/core/player.h"
#include "presentation/effects/afterimages.h"
#include "sprites.h"

DEFINE_KIND(obj_sweat)
DEFINE_KIND(obj_flash)
DEFINE_KIND(obj_doortransition)
DEFINE_KIND(obj_doortransitionend)
DEFINE_KIND(obj_doortransition2)
DEFINE_KIND(obj_afterimage)

void obj_sweat::create() {
  sprite = spr_sweat;
  frame_speed = 0.35;
  if (const auto* player = first<obj_player1>()) scale_x = player->facing();
}

void obj_sweat::step() {
  const bool follows_nobody = followid == AnyRef();  // a room has placed it
  if (follows_nobody) return;
  if (!followid || followid->sprite != followid->scaredspr) return destroy(*this);
  x = followid->x - 50 * scale_x;
  y = followid->y - 50;
  scale_x = followid->xscale;
}

void obj_flash::step() {
  fadealpha -= 0.1;
  if (sunk_to(fadealpha, 0)) destroy(*this);
}

void obj_flash::draw() {
  draw::pen.alpha = fadealpha;
  draw::rectangle(view.x, view.y, view.width, view.height);
}

obj_doortransitionend::obj_doortransitionend() {
  growth = 0.5;
  last_scale = 51;
  stays = true;
}

obj_doortransition2::obj_doortransition2() {
  growth = -1;
  last_scale = 0;
  scale_x = scale_y = 60;
}

void obj_doortransition::create() { sprite = spr_doortransition; }

void obj_doortransition::step() {
  if (scale_x == last_scale) return;
  scale_x = scale_y = scale_x + growth;
  if (scale_x == last_scale && !stays) destroy(*this);
}

void obj_afterimage::create() {
  tint = chance_of_looks.one_of({afterimage_color1, afterimage_color2});
  frame_speed = 0;
  alarms[ends] = 15;
  alarms[hides_all] = 3;
}

// All copies flicker together: each one hides them all once, and then shows them all every three frames.
void obj_afterimage::alarm(int which) {
  if (which == ends) return destroy(*this);
  for (auto& each : all<obj_afterimage>()) each.alpha = which == hides_all ? 0 : 1;
  alarms[shows_all] = 3;
}
