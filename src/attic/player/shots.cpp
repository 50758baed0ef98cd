#include "attic/player/shots.h"

#include <numbers>

#include "enemies/framework/baddie.h"
#include "frame/utilities.h"
#include "level/objects/piece.h"
#include "presentation/camera.h"
#include "presentation/effects/afterimages.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

DEFINE_KIND(obj_shotgunbullet857)
DEFINE_KIND(obj_playernoisearrow)
DEFINE_KIND(obj_playersmokehitbox)
DEFINE_KIND(obj_playerspikecheese)
DEFINE_KIND(obj_firemouth_projectile)
DEFINE_KIND(obj_toppinwarriorattack)

// ---- What the rider's rat spits ----------------------------------------------------------------

void obj_playernoisearrow::create() {
  obj_shotgunbullet::create();
  sprite = spr_playernoisearrow;
  angle = scale_x < 0 ? 180 : 0;
  scale_x = 1;
}

// The arrow ends in the enemy that it kills.
void obj_playernoisearrow::touch(obj_baddiecollisionbox& box) {
  if (!box.open()) return;
  obj_shotgunbullet::touch(box);
  const bool has_killed = !box.baddieID;
  if (has_killed) destroy(*this);
}

void obj_playernoisearrow::step() {
  constexpr double degree = std::numbers::pi / 180;
  if (const auto* prey = nearest<obj_baddie>(start_x, start_y))
    angle = angle_rotate(angle, std::atan2(y - prey->y, prey->x - x) / degree, 6);
  x += 8 * std::cos(angle * degree);
  y -= 8 * std::sin(angle * degree);
  if (outside_view()) destroy(*this);
}

obj_playersmokehitbox::obj_playersmokehitbox() {
  sprite = spr_playersmokehitbox;
  frame_speed = 0.35;
}

obj_playerspikecheese::obj_playerspikecheese() {
  sprite = spr_playerspikecheese;
  vsp = -7;
}

void obj_playerspikecheese::step() {
  x += hsp;
  y += vsp;
  vsp = Approach(vsp, 12, grav);
  if (touching<obj_solid>() || has_left_room(*this)) destroy(*this);
}

// ---- A burning mouth, and toppin warriors ------------------------------------------------------

void obj_firemouth_projectile::create() {
  sprite = spr_firemouth_projectile;
  depth = -99;
}

void obj_firemouth_projectile::step() {
  x += hsp * sign(scale_x);
  hsp += 0.5;
  if (outside_view()) destroy(*this);
}

// Flames harm only enemies that deadly moves do not kill.
void obj_firemouth_projectile::touch(obj_baddiecollisionbox& box) {
  if (box.baddieID && !box.baddieID->instantkillable) box.baddieID->be_killed();
}

// The editor's dummy dies without a blow.
void obj_firemouth_projectile::touch(obj_baddiecollisionboxTEST& box) {
  if (box.baddieID && !box.baddieID->instantkillable) destroy(*box.baddieID);
}

obj_toppinwarriorattack::obj_toppinwarriorattack() {
  sprite = spr_toppinwarrior1_run;
  mask = spr_player_mask;
  frame_speed = 0.35;
}

void obj_toppinwarriorattack::step() {
  x += movespeed * scale_x;
  constexpr int between_copies = 10;  // frames
  if (alarms[charge_ends].left() % between_copies == 0) create_afterimage(x, y, sprite, frame).scale_x = scale_x;
}

void obj_toppinwarriorattack::touch(obj_baddiecollisionbox& box) {
  if (box.baddieID) box.baddieID->be_killed();
}

void obj_toppinwarriorattack::alarm(int) {
  if (attackerID) attackerID.get()->visible = true;
  remove(*this);
}
