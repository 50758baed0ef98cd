#include "enemies/roster/shots.h"

#include <numbers>

#include "frame/utilities.h"
#include "level/objects/blocks/blocks.h"
#include "presentation/effects/afterimages.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "presentation/scenery/darkness.h"
#include "sprites.h"

// ---- Shots that a parry sends back -------------------------------------------------------------

DEFINE_KIND(Shot)
DEFINE_KIND(obj_pizzard_bolt)
DEFINE_KIND(obj_rancher_bullet)
DEFINE_KIND(obj_ufobullet)
DEFINE_KIND(obj_slugbullet)
DEFINE_KIND(obj_robotknife)
DEFINE_KIND(obj_spitcheesespike)
DEFINE_KIND(obj_bigspitcheesespike)
DEFINE_KIND(obj_enemybullet)

struct Flight {
  const Kind* kind;
  Sprite look;
  int trail = 0;  // frames from one red copy to the next; 0: it leaves none
  double grav = 0;
  const char* sound = nullptr;
  bool ends_unseen = false;      // disappears outside the view
  bool too_heavy = false;        // flies on when it is parried
  double rise_when_parried = 0;  // pixels a frame; 0: its `vsp` stays as it is
  bool ends_at_slopes = false;
};
static constexpr Flight flights[] = {
    {.kind = &obj_pizzard_bolt::kind, .look = spr_pizzard_bolt, .trail = 8,
     .sound = "event:/sfx/enemies/pizzardelectricity", .ends_unseen = true, .ends_at_slopes = true},
    {.kind = &obj_rancher_bullet::kind, .look = spr_rancher_bullet, .trail = 10},
    {.kind = &obj_ufobullet::kind, .look = spr_ufogrounded_bullet, .trail = 10,
     .sound = "event:/sfx/enemies/ufolivelaser"},
    {.kind = &obj_slugbullet::kind, .look = spr_slugbullet, .trail = 10},
    {.kind = &obj_enemybullet::kind, .look = spr_enemybullet, .trail = 10},
    {.kind = &obj_robotknife::kind, .look = spr_robotknife},
    {.kind = &obj_spitcheesespike::kind, .look = spr_spitcheesespike, .trail = 8, .grav = 0.4, .ends_unseen = true,
     .rise_when_parried = 6},
    {.kind = &obj_bigspitcheesespike::kind, .look = spr_bigspitcheesespike, .grav = 0.4, .ends_unseen = true,
     .too_heavy = true},
};

void Shot::create() {
  how_ = &own_row(*this, flights);
  sprite = how_->look;
  frame_speed = 0.35;
  depth = -1;
  grav = how_->grav;
  if (how_->trail) alarms[0] = 1;
  if (how_->sound) sound_event_one_shot_3d(how_->sound, x, y);
}

void Shot::alarm(int) {
  create_red_afterimage(x, y, sprite, frame, scale_x);
  alarms[0] = how_->trail;
}

void Shot::step() {
  constexpr double fastest_fall = 12;  // pixels a frame
  if (vsp < fastest_fall) vsp += grav;
  x += hsp;
  y += grav ? std::floor(vsp) : vsp;  // what falls moves by whole pixels
  const bool is_lost = outside_room(100) || (how_->ends_unseen && outside_view());
  if (is_lost) return remove(*this);
  const bool hits = touching<obj_solid>() || (how_->ends_at_slopes && check_slope(obj_slope::kind));
  if (hits) destroy(*this);
}

bool Shot::turn_back(const Instance&) {
  if (how_->too_heavy) return false;
  if (how_->rise_when_parried) vsp = -how_->rise_when_parried;
  turn_round(*this);
  return true;
}

void obj_pizzard_bolt::destroyed() {
  for (int i = 0; i < 6; ++i) {
    const Point at{x + chance_of_looks.real(-25, 25), y + chance_of_looks.real(-25, 25)};
    create_particle(at.x, at.y, Puff::explosion);
  }
}
void obj_rancher_bullet::destroyed() {
  auto& casing = make<obj_rancherbullet_debris>(x, y);
  casing.scale_x = scale_x;
  casing.hsp = -4 * scale_x;
  casing.vsp = chance_of_looks.real(-6, -3);
}
void obj_ufobullet::destroyed() { make<obj_balloonpop>(x, y).sprite = spr_ufogrounded_bulletdestroy; }
void obj_slugbullet::destroyed() { create_particle(x, y, Puff::poof); }
void obj_robotknife::destroyed() { make<obj_bumpeffect>(x, y); }
void obj_spitcheesespike::destroyed() {
  for (int i = 0; i < 3; ++i) {
    auto& piece = create_debris(x, y, spr_cheese_debris);
    piece.vsp = chance_of_looks.real(-5, 0);
    piece.hsp = chance_of_looks.real(-3, 3);
  }
}
void obj_bigspitcheesespike::destroyed() {
  for (int across : {-5, 5}) {
    auto& spike = make<obj_spitcheesespike>(x, y - 15);
    spike.hsp = across;
    spike.vsp = -6;
  }
}

// ---- Other things that fly ---------------------------------------------------------------------

DEFINE_KIND(obj_noisegoblin_arrow)

void obj_noisegoblin_arrow::create() {
  sprite = spr_noisegoblin_arrow;
  depth = -99;
  alarms[0] = 250;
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

// Points the arrow to where it came from, also if it has already passed the player and flies on.
bool obj_noisegoblin_arrow::turn_back(const Instance& parry) {
  const bool is_past_player = hsp * (parry.x - x) <= 0;
  if (!is_past_player) {
    hsp = -hsp;
    vsp = -vsp;
  }
  angle = std::atan2(y - start_y, start_x - x) * 180 / std::numbers::pi;
  return true;
}

DEFINE_KIND(obj_farmerbaddie2_projectile)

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

DEFINE_KIND(obj_rancherbullet_debris)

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

DEFINE_KIND(obj_smokingprojectile)

obj_smokingprojectile::obj_smokingprojectile() {
  sprite = spr_smokingprojectile_puff;
  frame_speed = 0.35;
  depth = -8;
}
void obj_smokingprojectile::touch(obj_player& player) {
  constexpr int thins_out = 10;  // frame
  if (chokes && picture() < thins_out) player.scr_hurtplayer(*this);
}
