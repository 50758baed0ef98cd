/*
 * A rider waits until the player comes near, fires one missile and tumbles out of the room from
 * the recoil. The missile steers by an angle in degrees, counted anticlockwise from the right. A
 * hit and leaving the room both end in `destroyed`, which makes the blast and drops the rat.
 */
#include "level/objects/toys/war_rider.h"

#include <numbers>

#include "enemies/framework/remains.h"
#include "frame/utilities.h"
#include "input/devices.h"
#include "level/objects/blows/blasts.h"
#include "player/core/player.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_vavevar_war)
DEFINE_KIND(obj_vavevar_warmissile)

obj_vavevar_war::obj_vavevar_war() {
  sprite = spr_vavevar_war1;
  frame_speed = 0.35;
  depth = 8;
}

void obj_vavevar_war::step() {
  if (has_fired) return recoil();
  const auto* player = first<obj_player1>();
  const bool player_is_near = player && distance_to_pos(x, y, player->x, player->y, 250, 150);
  if (player_is_near) fire();
}

void obj_vavevar_war::fire() {
  has_fired = true;
  show(spr_vavevar_war2);
  depth = -100;
  hsp = -8 * facing();
  vsp = -12;
  sound_event_one_shot_3d("event:/sfx/enemies/killingblow", x, y);
  make<obj_vavevar_warmissile>(x + 60 * facing(), y + 8).angle = facing() > 0 ? 0 : 180;
}

void obj_vavevar_war::recoil() {
  // The firing picture runs once and then holds its last frame during the fall.
  if (at_last_frame()) frame_speed = 0;
  x += hsp;
  y += vsp;
  vsp = Approach(vsp, 20, grav);
  if (y > room_height() + 200) remove(*this);
}

obj_vavevar_warmissile::obj_vavevar_warmissile() {
  sprite = spr_vavevar_warmissile;
  frame_speed = 0.35;
  depth = -10;
}

static constexpr double degree = std::numbers::pi / 180;

void obj_vavevar_warmissile::turn_to_target() {
  // The target is kept until the reference is empty, and then the nearest enemy is chosen anew.
  if (!baddieID) baddieID = nearest<obj_baddie>(x, y);
  if (!baddieID) return;
  // y grows downwards, so its difference is reversed: an enemy 100 pixels straight above gives
  // atan2(100, 0), which is 90 degrees.
  const double direction = std::atan2(y - baddieID->y, baddieID->x - x) / degree;
  // Wrapping turns -10 into 350. Without it `drop_rat`, which tests for 90 or less, would take a
  // downward flight for an upward one.
  angle = cycle(angle_rotate(angle, direction, 2), 0, 360);
}

void obj_vavevar_warmissile::step() {
  turn_to_target();
  x += 6 * std::cos(angle * degree);
  y -= 6 * std::sin(angle * degree);
  ++frames;
  if (frames % 6 == 0) create_particle(x, y, Puff::step);
  if (auto* enemy = touching<obj_baddie>()) {
    sound_event_one_shot_3d("event:/sfx/enemies/killingblow", x, y);
    destroy(*enemy);
    destroy(*this);
  } else if (outside_room()) {
    destroy(*this);
  }
}

void obj_vavevar_warmissile::destroyed() {
  make<obj_playerexplosion>(x, y);
  sound_event_one_shot_3d("event:/sfx/misc/explosion", x, y);
  drop_rat();
  constexpr int margin = 78;  // pixels beyond the view in which the blast can still be felt
  if (outside_view(margin)) return;
  for (int pad : {0, 1}) GamepadSetVibration(pad, 1, 1, 0.9);
}

// The rat falls to the right only if it flew up to the right, and otherwise always to the left.
void obj_vavevar_warmissile::drop_rat() {
  const int direction = angle <= 90 ? 1 : -1;
  auto& rat = make<obj_sausageman_dead>(x, y);
  rat.sprite = spr_lonebrick_hurt;
  rat.depth = -200;
  rat.hsp = 8 * direction;
  rat.vsp = -12;
  rat.scale_x = -direction;
}
