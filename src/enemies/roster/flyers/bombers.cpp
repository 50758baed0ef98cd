/*
 * The pigeon adds nothing to `obj_baddie`, while its bomb falls, goes off on the ground and leaves
 * a fire. The saucer adds a rage that makes one homing laser, and an explosion at its death.
 * Lasers keep the speed they were given and end at a solid or outside the room.
 */
#include "enemies/roster/flyers/bombers.h"

#include <numbers>

#include "enemies/framework/hurtboxes.h"
#include "frame/solids.h"
#include "level/objects/blows/blasts.h"
#include "sprites.h"

DEFINE_KIND(obj_kentukybomber)
DEFINE_KIND(obj_miniufo)
DEFINE_KIND(obj_kentukybomb)
DEFINE_KIND(obj_kentukybombfire)
DEFINE_KIND(obj_warplaser)
DEFINE_KIND(obj_warplaserhoming)

// ---- The pigeon's bomb -------------------------------------------------------------------------

void obj_kentukybomb::create() {
  sprite = spr_kentukybomb_fall;
  frame_speed = 0.35;
}
void obj_kentukybomb::step() {
  // Tested before the move, so a bomb that lands in `scr_collide` goes off in the next step.
  if (grounded) return destroy(*this);
  scr_collide();
  if (outside_room(100)) remove(*this);
}
void obj_kentukybomb::destroyed() {
  make<obj_kentukybombfire>(x, y);
  sound_event_one_shot_3d("event:/sfx/misc/explosion", x, y);
}

void obj_kentukybombfire::create() {
  sprite = spr_kentukybombfire;
  frame_speed = 0.35;
}
void obj_kentukybombfire::touch(obj_player& player) {
  constexpr int burns_out = 10;  // frame
  // Pictures 0 to 9 hurt. At 0.35 pictures a frame that is about 29 frames, after which the fire
  // is only for show.
  if (picture() < burns_out) player.scr_hurtplayer(*this);
}

// ---- The saucer and its lasers -----------------------------------------------------------------

void obj_miniufo::rage() {
  hsp = vsp = 0;
  // The picture can last several frames, and `shoot` lets only the first of them fire.
  if (picture() == breed->throws.frame && !shoot) {
    shoot = true;
    make<obj_warplaserhoming>(x, y);
  }
  if (at_last_frame()) end_rage();
}

void obj_miniufo::leave_remains() {
  obj_baddie::leave_remains();
  if (!important) make<obj_playerexplosion>(x, y);
}

void obj_warplaser::create() {
  sprite = spr_warplaser;
  frame_speed = 0.35;
}
void obj_warplaser::step() {
  x += hsp;
  y += vsp;
  if (touching<obj_solid>() || outside_room()) destroy(*this);
}

void obj_warplaserhoming::create() {
  obj_warplaser::create();
  sprite = spr_warplaserhoming;
  const auto* player = first<obj_player1>();
  // The angle is in radians and is taken once. `y` grows downwards, so without a player a quarter
  // turn sends the laser straight down.
  send_off(*this, player ? std::atan2(player->y - y, player->x - x) : std::numbers::pi / 2);
}
