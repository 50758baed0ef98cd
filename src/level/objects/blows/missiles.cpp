/*
 * Steers two homing missiles at the first player and settles how they end. `create` aims the
 * missile and starts the trail alarm, then `fly_at_player` turns and moves it in each step. The
 * piranha reuses that flight and the base's parry check, but has its own trail, bite and death.
 * Whatever ends a missile by `destroy` leads to `destroyed`, where its effects stand.
 */
#include "level/objects/blows/missiles.h"

#include "enemies/framework/remains.h"
#include "frame/notifications.h"
#include "frame/utilities.h"
#include "global.h"
#include "input/devices.h"
#include "level/objects/blocks/rat_blocks.h"
#include "presentation/effects/afterimages.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_bazooka)
DEFINE_KIND(FlyingPiranha)

void obj_bazooka::create() {
  sprite = spr_bazooka_missile;
  frame_speed = 0.35;
  depth = -200;
  if (const auto* player = first<obj_player1>()) angle = direction = degrees_towards(*this, *player);
  alarms[next_trace] = 2;
}

// Leaves puffs of smoke behind.
void obj_bazooka::alarm(int) {
  // Sets itself again, so that the trail goes on for as long as the missile lives.
  alarms[next_trace] = 6;
  create_particle(x, y, Puff::step);
}

// Turns by at most 2 degrees a frame, so a player can dodge by making it overshoot. From its first
// speed of 1, an acceleration of 0.2 reaches the top speed of 4 in 15 frames, and 0.1 in 30.
// Without a player it flies straight on.
void obj_bazooka::fly_at_player(double acceleration) {
  constexpr double turn = 2, top_speed = 4;  // degrees and pixels a frame
  if (const auto* player = first<obj_player1>())
    direction = angle_rotate(direction, degrees_towards(*this, *player), turn);
  angle = direction;
  speed = Approach(speed, top_speed, acceleration);
  x += speed * std::cos(radians(direction));
  // Minus, because `direction` runs counter-clockwise while y grows downwards.
  y -= speed * std::sin(radians(direction));
}

void obj_bazooka::step() {
  fly_at_player(0.2);
  sound.sound_while(true, x, y);
  if (auto* block = touching<obj_ratblock>()) {
    destroy(*block);
    destroy(*this);
  }
}

void obj_bazooka::touch(obj_player& player) {
  player.scr_hurtplayer(*this);
  destroy(*this);
}

void obj_bazooka::touch(obj_parryhitbox& parry) {
  if (!parry.sends_back(*this)) return;
  obj_player& player = *parry.player_id;
  const bool flies_right = std::cos(radians(direction)) > 0;
  // Has to come before `be_parried_by`, which places its effect 20 pixels ahead of the player by
  // `xscale`.
  if (!parry.collisioned) player.xscale = flies_right ? -1 : 1;  // the player faces the missile
  be_parried_by(player);
  parry.parry(*this);
}

void obj_bazooka::be_parried_by(const obj_player& player) {
  // 270 degrees becomes 450, and so 90. The next step already begins to turn it back towards the
  // player.
  direction = std::fmod(direction + 180, 360);
  make<obj_bangeffect>(player.x + 20 * player.xscale, player.y);
}

void obj_bazooka::destroyed() {
  auto& blast = make<obj_explosioneffect>(x, y);
  blast.sprite = spr_bombexplosion;
  blast.frame_speed = 0.35;
  notification_push(Notice::shell_exploded);
  constexpr int soon = 20;  // frames until the enemy that has fired it may fire again
  // Only ever shortens the wait: 100 becomes 20, but 8 stays 8.
  if (baddieID) baddieID->bombreset = std::min(baddieID->bombreset, soon);
  if (!point_in_camera_ext(x, y, 78, 78)) return;  // too far beyond the view to be heard or felt
  for (int pad : {0, 1}) GamepadSetVibration(pad, 1, 1, 0.9);
  sound_event_one_shot_3d("event:/sfx/misc/explosion", x, y);
}

// ---- The flying piranha ------------------------------------------------------------------------

void FlyingPiranha::create() {
  // The base goes first, for it sets the missile's sprite, which is then replaced. Aim, depth and
  // trail alarm are kept.
  obj_bazooka::create();
  sprite = spr_piraneapple_projectile;
}

// Leaves blurred copies behind.
void FlyingPiranha::alarm(int) {
  alarms[next_trace] = 3;
  auto& copy = create_blur_afterimage(x, y, sprite, frame, scale_x);
  copy.angle = angle;
  copy.scale_y = scale_y;
}

void FlyingPiranha::step() {
  fly_at_player(0.1);
  // At an angle of 180 the picture would hang upside down, so it is mirrored vertically.
  scale_y = std::cos(radians(angle)) < 0 ? -1 : 1;  // keeps its belly down
}

void FlyingPiranha::touch(obj_player& player) { player.scr_hurtplayer(*this); }

void FlyingPiranha::be_parried_by(const obj_player&) { destroy(*this); }

// Does not call the base's version, so there is no blast, vibration or notice. Any `destroy`
// raises the combo, whether by a parry or by a bullet.
void FlyingPiranha::destroyed() {
  ++global.combo;
  global.combotime = full_combotime;
  make<obj_sausageman_dead>(x, y).sprite = spr_piraneapple_projectile_dead;
  sound_event_one_shot_3d("event:/sfx/enemies/kill", x, y);
}
