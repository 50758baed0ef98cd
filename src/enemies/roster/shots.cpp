#include "enemies/roster/shots.h"

#include "frame/utilities.h"
#include "level/objects/blocks/blocks.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "presentation/scenery/darkness.h"
#include "sprites.h"

DEFINE_KIND(Shot)
DEFINE_KIND(obj_pizzard_bolt)
DEFINE_KIND(obj_rancher_bullet)
DEFINE_KIND(obj_ufobullet)
DEFINE_KIND(obj_slugbullet)
DEFINE_KIND(obj_enemybullet)
DEFINE_KIND(obj_robotknife)
DEFINE_KIND(obj_spitcheesespike)
DEFINE_KIND(obj_bigspitcheesespike)
DEFINE_KIND(obj_rancherbullet_debris)

struct Flight {
  const Kind* kind;
  Sprite look;
  const char* sound = nullptr;            // when it is fired
  int trail = 0;                          // frames from one red copy to the next; 0: it has none
  void (*leaves)(const Shot&) = nullptr;  // makes what is left of it where it hits
  double grav = 0;
  bool ends_at_slopes = false;
  bool ends_unseen = false;               // disappears outside the view, not only outside the room
  double rise_when_parried = 0;           // pixels a frame; 0: its `vsp` stays as it is
  bool too_heavy = false;                 // flies on when it is parried
};

// ---- What they leave where they hit ------------------------------------------------------------

static void leave_sparks(const Shot& bolt) {
  constexpr double spread = 25;  // pixels
  for (int i = 0; i < 6; ++i) {
    const Point at{bolt.x + chance_of_looks.real(-spread, spread), bolt.y + chance_of_looks.real(-spread, spread)};
    create_particle(at.x, at.y, Puff::explosion);
  }
}
static void leave_cartridge(const Shot& bullet) {
  auto& cartridge = make<obj_rancherbullet_debris>(bullet.x, bullet.y);
  cartridge.scale_x = bullet.scale_x;
  cartridge.hsp = -4 * bullet.scale_x;
  cartridge.vsp = chance_of_looks.real(-6, -3);
}
static void leave_flash(const Shot& bullet) {
  make<obj_balloonpop>(bullet.x, bullet.y).sprite = spr_ufogrounded_bulletdestroy;
}
static void leave_puff(const Shot& bullet) { create_particle(bullet.x, bullet.y, Puff::poof); }
static void leave_dent(const Shot& knife) { make<obj_bumpeffect>(knife.x, knife.y); }
static void leave_crumbs(const Shot& spike) {
  for (int i = 0; i < 3; ++i) {
    auto& crumb = create_debris(spike.x, spike.y, spr_cheese_debris);
    crumb.vsp = chance_of_looks.real(-5, 0);
    crumb.hsp = chance_of_looks.real(-3, 3);
  }
}
static void leave_small_spikes(const Shot& big) {
  for (int across : {-5, 5}) {
    auto& spike = make<obj_spitcheesespike>(big.x, big.y - 15);
    spike.hsp = across;
    spike.vsp = -6;
  }
}

// ---- Their flight ------------------------------------------------------------------------------

static constexpr Flight flights[] = {
    {.kind = &obj_pizzard_bolt::kind, .look = spr_pizzard_bolt, .sound = "event:/sfx/enemies/pizzardelectricity",
     .trail = 8, .leaves = leave_sparks, .ends_at_slopes = true, .ends_unseen = true},
    {.kind = &obj_rancher_bullet::kind, .look = spr_rancher_bullet, .trail = 10, .leaves = leave_cartridge},
    {.kind = &obj_ufobullet::kind, .look = spr_ufogrounded_bullet, .sound = "event:/sfx/enemies/ufolivelaser",
     .trail = 10, .leaves = leave_flash},
    {.kind = &obj_slugbullet::kind, .look = spr_slugbullet, .trail = 10, .leaves = leave_puff},
    {.kind = &obj_enemybullet::kind, .look = spr_enemybullet, .trail = 10},
    {.kind = &obj_robotknife::kind, .look = spr_robotknife, .leaves = leave_dent},
    {.kind = &obj_spitcheesespike::kind, .look = spr_spitcheesespike, .trail = 8, .leaves = leave_crumbs, .grav = 0.4,
     .ends_unseen = true, .rise_when_parried = 6},
    {.kind = &obj_bigspitcheesespike::kind, .look = spr_bigspitcheesespike, .leaves = leave_small_spikes, .grav = 0.4,
     .ends_unseen = true, .too_heavy = true},
};

void Shot::create() {
  flight = &own_row(*this, flights);
  if (!flight->kind) complain(own_kind().name, " is invisible: it needs a row in shots.cpp");
  sprite = flight->look;
  frame_speed = 0.35;
  depth = -1;
  grav = flight->grav;
  from_copy_to_copy = flight->trail;
  if (flight->trail) alarms[next_copy] = 1;
  if (flight->sound) sound_event_one_shot_3d(flight->sound, x, y);
}

void Shot::step() {
  constexpr double fastest_fall = 12;  // pixels a frame
  if (vsp < fastest_fall) vsp += grav;
  x += hsp;
  const bool falls = grav != 0;
  y += falls ? std::floor(vsp) : vsp;  // a fall goes by whole pixels
  const bool is_lost = outside_room(100) || (flight->ends_unseen && outside_view());
  if (is_lost) return remove(*this);
  const bool hits = touching<obj_solid>() || (flight->ends_at_slopes && check_slope(obj_slope::kind));
  if (hits) destroy(*this);
}

void Shot::destroyed() {
  if (flight->leaves) flight->leaves(*this);
}

bool Shot::turn_back(const Instance&) {
  if (flight->too_heavy) return false;
  if (flight->rise_when_parried) vsp = -flight->rise_when_parried;
  turn_round(*this);
  return true;
}

// ---- The empty cartridge -----------------------------------------------------------------------

void obj_rancherbullet_debris::create() {
  sprite = spr_rancherbullet_debris;
  depth = is_dark() ? 0 : -8;
}

void obj_rancherbullet_debris::step() {
  constexpr double fastest_fall = 20, spin = 32;  // pixels and degrees a frame
  if (vsp < fastest_fall) vsp += grav;
  x += hsp;
  y += vsp;
  angle -= spin * scale_x;
  if (outside_room(100)) destroy(*this);
}
