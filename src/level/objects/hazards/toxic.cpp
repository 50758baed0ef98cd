#include "level/objects/hazards/toxic.h"

#include <numbers>

#include "enemies/roster/flyers/bee.h"
#include "frame/utilities.h"
#include "level/objects/partners.h"
#include "sprites.h"

DEFINE_KIND(obj_toxiccloud)
DEFINE_KIND(obj_toxicspray)
DEFINE_KIND(obj_toxicbutton)
DEFINE_KIND(obj_toxicfan)

obj_toxicbutton::obj_toxicbutton() {
  sprite = spr_toxicbutton;
  frame_speed = 0;
  depth = 2;
}
std::string obj_toxicbutton::complaint() const { return missing_partner<obj_toxicspray>(trigger); }

static std::vector<obj_toxicspray*> nozzles_of(const obj_toxicbutton& button) {
  std::vector<obj_toxicspray*> nozzles;
  for (auto& nozzle : all<obj_toxicspray>())
    if (nozzle.trigger == button.trigger) nozzles.push_back(&nozzle);
  return nozzles;
}

void obj_toxicbutton::touch(obj_player&) {
  if (active) return;
  for (auto* nozzle : nozzles_of(*this)) {
    if (!nozzle->cloudID) nozzle->spray();
    active = true;
    frame = 1;
  }
}

// Comes up again as soon as one of the clouds is gone.
void obj_toxicbutton::step() {
  if (!active) return;
  for (const auto* nozzle : nozzles_of(*this)) {
    if (nozzle->cloudID) continue;
    active = false;
    frame = 0;
  }
}

obj_toxicspray::obj_toxicspray() {
  sprite = spr_toxicspray;
  depth = 2;
}
std::string obj_toxicspray::complaint() const { return missing_partner<obj_toxicbutton>(trigger); }

void obj_toxicspray::spray() {
  cloudID = make<obj_toxiccloud>(x + 48 * sign(scale_x), y);
  cloudID->spd = spd;
  cloudID->hsp = spd * sign(scale_x);
  sound_event_one_shot_3d("event:/sfx/enemies/robotslapsteam", x, y);
}

// ---- The cloud on its way ----------------------------------------------------------------------

obj_toxiccloud::obj_toxiccloud() {
  sprite = spr_toxiccloud;
  frame_speed = 0.35;
  depth = -1;
}
void obj_toxiccloud::add_touches(Kind& kind) { add_touch_rows<obj_toxiccloud, obj_player, obj_bee>(kind); }

void obj_toxiccloud::step() {
  x += hsp;
  y += vsp;
  if (disappear) {
    scale_x = scale_y = Approach(scale_x, 0, 0.04);
    hsp = Approach(hsp, 0, 0.1);
    vsp = Approach(vsp, 0, 0.1);
  }
  const bool ended = disappear ? sunk_to(scale_x, 0) : scr_solid(x, y);
  if (ended || outside_room()) remove(*this);
}

void obj_toxiccloud::touch(obj_bee& bee) {
  if (!bee.is_free()) return;
  bee.be_hit_by_cloud();
  disappear = true;
}

obj_toxicfan::obj_toxicfan() {
  sprite = spr_toxicfan;
  frame_speed = 0.5;
  depth = 2;
}

void obj_toxicfan::touch(obj_toxiccloud& cloud) {
  if (cloud.disappear || cloud.fanID == AnyRef(this)) return;
  cloud.x = Approach(cloud.x, x, cloud.spd);
  cloud.y = Approach(cloud.y, y, cloud.spd);
  if (cloud.x != x || cloud.y != y) return;
  const double direction = angle * std::numbers::pi / 180;
  // The cosine of a right angle is not quite 0, and would make the cloud drift.
  auto speed_along = [&](double share) { return std::abs(share) < tolerance ? 0 : cloud.spd * share; };
  cloud.hsp = speed_along(std::cos(direction));
  cloud.vsp = speed_along(-std::sin(direction));
  cloud.fanID = this;
}
