#include "enemies/roster/set_pieces/cannon.h"

#include "enemies/roster/smoke.h"
#include "global.h"
#include "level/objects/blows/bombs.h"
#include "sprites.h"

DEFINE_KIND(obj_autocanon)

void obj_autocanon::create() {
  sprite = spr_autocanon_idle;
  frame_speed = 0.35;
  depth = 10;
}

void obj_autocanon::step() {
  if (cooldown <= 0 && (!escape || global.panic)) fire();
  if (cooldown > 0) --cooldown;
  if (sprite == spr_autocanon_shoot && at_last_frame()) sprite = spr_autocanon_idle;
}

void obj_autocanon::fire() {
  constexpr double muzzle = 15;  // pixels ahead
  const int direction = sign(scale_x);
  sound_event_one_shot_3d("event:/sfx/enemies/cannongoblin", x, y);
  make<obj_canongoblinbomb>(x + muzzle * direction, y).scale_x = direction;
  if (cooldownrandom) cooldownmax = chance.real(50, 150);
  smoke_after_shot(*this);
  cooldown = cooldownmax < 1 ? usual_cooldown : cooldownmax;  // below 1: a fault of the room
  show(spr_autocanon_shoot);
}
