// The ghost that haunts the gunslinger's yard

#include "bosses/floor/pickleyard.h"
#include "bosses/floor/vigilante.h"
#include "enemies/framework/remains.h"
#include "frame/utilities.h"
#include "presentation/effects/afterimages.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "presentation/scenery/darkness.h"
#include "sprites.h"

DEFINE_KIND(obj_johnecheese)
DEFINE_KIND(obj_johnecheese_spawner)

static double direction_to_player(const Instance& from) {
  const auto* player = first<obj_player1>();
  // Without a player the answer is 0 degrees, which is to the right.
  return player ? degrees_towards(from, *player) : 0;
}

obj_johnecheese::obj_johnecheese() {
  sprite = spr_johnecheese;
  frame_speed = 0.35;
  alpha = 0.6;
}
void obj_johnecheese::create() {
  direction = direction_to_player(*this);
  alarms[next_copy] = 1;
}

void obj_johnecheese::alarm(int) {
  // The alarm is set again in the dark too, so the afterimages return as soon as it is light.
  if (!is_dark()) create_blur_afterimage(x, y, sprite, frame, scale_x).playerid = this;
  alarms[next_copy] = 5;
}

void obj_johnecheese::step() {
  constexpr double speed = 3, turn = 1.5;  // pixels and degrees a frame
  // The ghost can turn 1.5 degrees a frame at most. A half turn takes 120 frames, in which it
  // flies 360 pixels, so a player can dodge it by slipping past.
  direction = angle_rotate(direction, direction_to_player(*this), turn);
  x += speed * std::cos(radians(direction));
  // y grows downwards while the angle runs counter-clockwise, hence the minus: at 90 degrees the
  // ghost rises by 3.
  y -= speed * std::sin(radians(direction));
  // At equal x the sign would be 0 and the ghost would have no width, so it keeps its old side.
  if (const auto* player = first<obj_player1>(); player && player->x != x) scale_x = sign(player->x - x);
  snd.sound_while(true, x, y);
}

void obj_johnecheese::touch(obj_player& player) {
  // A touch that does not hurt the player leaves the ghost alive.
  if (player.gets_hurt_by(*this)) destroy(*this);
}

void obj_johnecheese::touch(obj_parryhitbox& parry) {
  if (parry.collisioned) return;
  parry.parry(*this, obj_parryhitbox::faces_it);
  destroy(*this);
}

bool obj_johnecheese::take_bullet(obj_pistolbullet& bullet) {
  for (int i = 0; i < 3; ++i) create_debris(bullet.x, bullet.y, spr_vigilante_shotdebris);
  make<obj_bangeffect>(bullet.x, bullet.y);
  make<obj_parryeffect>(bullet.x, bullet.y);
  destroy(*this);
  return false;  // the bullet flies on
}

void obj_johnecheese::destroyed() {
  auto& body = make<obj_sausageman_dead>(x, y);
  body.sprite = spr_johnecheese_dead;
  body.alpha = 0.5;
  // The spawner has no alarm running while its ghost lives. This call starts the wait of 750
  // frames for the next one.
  for (auto& spawner : all<obj_johnecheese_spawner>()) spawner.ghost_is_gone();
}

// The ghost comes from above, on the gunslinger's side of the yard.
void obj_johnecheese_spawner::alarm(int) {
  const auto* boss = first<obj_vigilanteboss>();
  // The alarm is not set again here, so without a boss no further ghost follows from this one.
  if (!boss) return;
  constexpr double from_side = 200, above_room = -80;
  // In a room 960 wide, a boss at x 700 brings the ghost in at 760, and one at x 480 or less at
  // 200.
  make<obj_johnecheese>(boss->x > room_width() / 2 ? room_width() - from_side : from_side, above_room);
}
