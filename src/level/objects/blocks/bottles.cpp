#include "level/objects/blocks/bottles.h"

#include "frame/notifications.h"
#include "global.h"
#include "level/objects/piece.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_beer)

obj_beer::obj_beer() {
  sprite = spr_beer;
  depth = 1;
}

void obj_beer::room_start() {
  if (global.saveroom.holds(id())) remove(*this);
}

// A thrown enemy flies backwards, and knocks the bottle the same way.
void obj_beer::touch(obj_baddie& enemy) {
  if (enemy.thrown) knock(-enemy.facing());
}

void obj_beer::knock(int direction) {
  if (cooldown > 0) return;
  cooldown = 30;
  hit = true;
  make<obj_bangeffect>(x, y);
  sound_event_one_shot_3d("event:/sfx/misc/beerhit", x, y);
  vsp = chance.real(-10, -7);
  hsp = chance.real(5, 10) * direction;
  spinspeed = chance.real(5, 10) * direction;
}

void obj_beer::step() {
  if (cooldown > 0) --cooldown;
  if (hit) {
    if (scr_solid(x + hsp, y)) hsp = -hsp;
    angle += spinspeed;
    if (stands() || has_left_room(*this)) return destroy(*this);
  }
  scr_collide();
}

// A bottle that still flies when the player leaves is paid, too.
void obj_beer::room_end() {
  if (hit) destroy(*this);
}

void obj_beer::destroyed() {
  const bool is_first_time = global.saveroom.add(id());
  if (!is_first_time) return;
  const int pieces = sprite == spr_bigbeer ? 6 : 3;  // some rooms give it the picture of a big one
  for (int i = 0; i < pieces; ++i) {
    const Point at = somewhere_in(box());
    create_debris(at.x, at.y, spr_beer_debris);
  }
  sound_event_one_shot_3d("event:/sfx/misc/beerbreak", x, y);
  notification_push(Notice::beer_broken, {current_room(), *this, own_kind()});
  shake_older_hud();
  constexpr int points = 10;
  pay_for_piece(points, {x + cell / 2, y});
  create_collect(x, y, spr_beer, points);  // flies to the score, which then shows these points
}
