// Things that fly in ways of their own: an arrow, what a chestnut throws, an empty cartridge, and smoke.

#include <numbers>

#include "enemies/roster/shots.h"
#include "frame/utilities.h"
#include "presentation/effects/afterimages.h"
#include "presentation/effects/effects.h"
#include "presentation/scenery/darkness.h"
#include "sprites.h"

DEFINE_KIND(obj_noisegoblin_arrow)
DEFINE_KIND(obj_farmerbaddie2_projectile)
DEFINE_KIND(obj_rancherbullet_debris)
DEFINE_KIND(obj_smokingprojectile)

void obj_noisegoblin_arrow::create() {
  sprite = spr_noisegoblin_arrow;
  depth = -99;
  constexpr int flies_for = 250;  // frames
  alarms[0] = flies_for;
}
void obj_noisegoblin_arrow::alarm(int) {
  make<obj_genericpoofeffect>(x, y);
  destroy(*this);
}
void obj_noisegoblin_arrow::step() {
  const auto* player = first<obj_player1>();
  const bool has_set_off = hsp != 0 || vsp != 0;
  if (player && !has_set_off) aim_at(*player);
  x += hsp;
  y += vsp;
  if (outside_room()) destroy(*this);
}
void obj_noisegoblin_arrow::aim_at(const obj_player& player) {
  constexpr double speed = 6;  // pixels a frame
  const double heading = std::atan2(player.y - y, player.x - x);
  hsp = speed * std::cos(heading);
  vsp = speed * std::sin(heading);
  angle = -heading * 180 / std::numbers::pi;
  scale_x = 1;
}

// The arrow flies back, unless it has already passed the player. Its picture points back in any case.
bool obj_noisegoblin_arrow::turn_back(const Instance& parry) {
  const bool is_past_player = hsp * (parry.x - x) <= 0;
  if (!is_past_player) {
    hsp = -hsp;
    vsp = -vsp;
  }
  angle = std::atan2(y - start_y, start_x - x) * 180 / std::numbers::pi;
  return true;
}

static constexpr int frames_to_copy = 10;  // from one red copy of it to the next

void obj_farmerbaddie2_projectile::create() {
  sprite = spr_farmerbaddie2_projectile;
  frame_speed = 0.35;
  vsp = 8;
  alarms[0] = frames_to_copy;
}
void obj_farmerbaddie2_projectile::alarm(int) {
  create_red_afterimage(x, y, sprite, frame, scale_x);
  alarms[0] = frames_to_copy;
}
void obj_farmerbaddie2_projectile::step() {
  x += hsp;
  y += vsp;
  if (outside_room()) destroy(*this);
}

void obj_rancherbullet_debris::create() {
  sprite = spr_rancherbullet_debris;
  depth = is_dark() ? 0 : -8;
}
void obj_rancherbullet_debris::step() {
  constexpr double fastest_fall = 20;  // pixels a frame
  if (vsp < fastest_fall) vsp += grav;
  x += hsp;
  y += vsp;
  angle -= 32 * scale_x;
  if (outside_room(100)) destroy(*this);
}

obj_smokingprojectile::obj_smokingprojectile() {
  sprite = spr_smokingprojectile_puff;
  frame_speed = 0.35;
  depth = -8;
}
void obj_smokingprojectile::touch(obj_player& player) {
  constexpr int thins_out = 10;  // frame
  if (chokes && picture() < thins_out) player.scr_hurtplayer(*this);
}
