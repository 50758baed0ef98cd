#include "enemies/roster/walkers/sausageman.h"

#include <numbers>

#include "frame/utilities.h"
#include "level/objects/piece.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_sausageman)
DEFINE_KIND(obj_whoop)
DEFINE_KIND(obj_whoophand)

void obj_sausageman::create() {
  obj_baddie::create();
  if (whoopass) spr_palette = {};  // shows its own colours
}

void obj_sausageman::leave_remains() {
  obj_baddie::leave_remains();
  if (!whoopass) return;
  make<obj_whoop>(x, y).vsp = -11;
  create_particle(x, y, Puff::poof);
}

// ---- The tin -----------------------------------------------------------------------------------

void obj_whoop::create() {
  sprite = spr_whoop;
  frame_speed = 0.35;
}
void obj_whoop::step() {
  scr_collide();
  if (stands()) return destroy(*this);
  if (has_left_room(*this)) remove(*this);
}
void obj_whoop::destroyed() {
  create_particle(x, y, Puff::poof);
  make<obj_whoophand>(x, y + 24);
}

// ---- The glove ---------------------------------------------------------------------------------

void obj_whoophand::create() {
  sprite = spr_whoophand;
  frame_speed = 0.35;
  const auto* player = first<obj_player1>();
  set_off(player ? Point{player->x - x, player->y - y} : Point{1, 0});
  alarms[next_copy] = 1;
  sound_event_one_shot_3d("event:/sfx/enemies/minijohnpunch", x, y);
}

void obj_whoophand::set_off(Point way) {
  const double turned = std::atan2(way.y, way.x);
  direction = {std::cos(turned), std::sin(turned)};
  angle = -turned * 180 / std::numbers::pi;
  scale_y = way.x < 0 ? -1 : 1;  // keeps the thumb up
  hsp = direction.x * speed;     // a parry reads it before the next step
  stop = false;
  alpha = 1;
  alarms[stops] = 80;
}

void obj_whoophand::alarm(int which) {
  if (which == stops) stop = true;
  else obj_baddiehurtbox::alarm(which);
}

void obj_whoophand::step() {
  speed = stop ? Approach(speed, 0, 0.5) : Approach(speed, 8, 0.25);
  hsp = direction.x * speed;
  x += hsp;
  y += direction.y * speed;
  if (hurtbuffer > 0) --hurtbuffer;
  if (speed == 0) alpha -= 0.05;
  if (sunk_to(alpha, 0) || outside_room()) remove(*this);
}

void obj_whoophand::touch(obj_player& player) {
  if (hurtbuffer == 0 && !stop) obj_baddiehurtbox::touch(player);
}

// A parry sends the glove back. If it has already passed the player, it only sets off again.
bool obj_whoophand::turn_back(const Instance& parry) {
  const bool has_passed_player = (parry.x - x) * direction.x < 0;
  const int turn = has_passed_player ? 1 : -1;
  set_off({direction.x * turn, direction.y * turn});
  return true;
}
