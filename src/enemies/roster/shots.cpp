// Shots that a parry sends back.

#include "enemies/roster/shots.h"

#include "frame/utilities.h"
#include "level/objects/blocks/blocks.h"
#include "presentation/effects/afterimages.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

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
