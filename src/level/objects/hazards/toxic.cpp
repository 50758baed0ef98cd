/*
 * Carries a cloud from the button to a bee. A pressed button has its sprays make clouds, and
 * `cloudID` tells both when the next may come. The cloud flies by itself until a wall, a bee or
 * the room's edge ends it; fans only change its course.
 */
#include "level/objects/hazards/toxic.h"

#include "frame/utilities.h"
#include "level/objects/partners.h"
#include "sprites.h"

DEFINE_KIND(obj_toxiccloud)
DEFINE_KIND(obj_toxicspray)
DEFINE_KIND(obj_toxicbutton)
DEFINE_KIND(obj_toxicfan)

// ---- Button and spray --------------------------------------------------------------------------

obj_toxicbutton::obj_toxicbutton() {
  sprite = spr_toxicbutton;
  frame_speed = 0;
  depth = 2;
}
std::string obj_toxicbutton::complaint() const { return missing_partner<obj_toxicspray>(trigger); }

void obj_toxicbutton::touch(obj_player&) {
  if (active) return;
  for (auto& spray : all<obj_toxicspray>()) {
    if (spray.trigger != trigger) continue;
    if (!spray.cloudID) spray.let_out_cloud();
    // Set only for a spray with the same `trigger`, so a button without one stays up. A spray
    // whose cloud is still out counts, but gets no second cloud.
    active = true;
  }
  frame = active ? 1 : 0;
}

void obj_toxicbutton::step() {
  if (!active) return;
  // The first missing cloud releases the button: with two sprays, the next press refills only the
  // empty one.
  for (const auto& spray : all<obj_toxicspray>())
    if (spray.trigger == trigger && !spray.cloudID) active = false;
  frame = active ? 1 : 0;
}

obj_toxicspray::obj_toxicspray() {
  sprite = spr_toxicspray;
  depth = 2;
}
std::string obj_toxicspray::complaint() const { return missing_partner<obj_toxicbutton>(trigger); }

void obj_toxicspray::let_out_cloud() {
  const int way = sign(scale_x);
  cloudID = make<obj_toxiccloud>(x + 48 * way, y);
  cloudID->set_off(spd, way);
  sound_event_one_shot_3d("event:/sfx/enemies/robotslapsteam", x, y);
}

// ---- Fan and cloud -----------------------------------------------------------------------------

obj_toxicfan::obj_toxicfan() {
  sprite = spr_toxicfan;
  frame_speed = 0.5;
  depth = 2;
}

obj_toxiccloud::obj_toxiccloud() {
  sprite = spr_toxiccloud;
  frame_speed = 0.35;
  depth = -1;
}
void obj_toxiccloud::set_off(double speed, int way) {
  spd = speed;
  hsp = speed * way;
}

void obj_toxiccloud::step() {
  x += hsp;
  y += vsp;
  if (disappear) {
    // From a scale of 1 this takes 25 frames, in which walls no longer end the cloud.
    scale_x = scale_y = Approach(scale_x, 0, 0.04);
    hsp = Approach(hsp, 0, 0.1);
    vsp = Approach(vsp, 0, 0.1);
  }
  const bool ended = disappear ? sunk_to(scale_x, 0) : scr_solid(x, y);
  if (ended || outside_room()) remove(*this);
}

// Flies into the middle of the fan, and from there in the direction of its `angle`.
void obj_toxiccloud::be_steered(const Instance& fan) {
  // Without the check for the last fan, the one that has just blown the cloud out would draw it
  // back.
  if (disappear || fanID == fan) return;
  x = Approach(x, fan.x, spd);
  y = Approach(y, fan.y, spd);
  const bool is_in_fan = x == fan.x && y == fan.y;
  if (!is_in_fan) return;
  const double direction = radians(fan.angle);
  // The cosine of a right angle is not quite 0, and would make the cloud drift.
  auto speed_along = [&](double share) { return std::abs(share) < tolerance ? 0 : spd * share; };
  hsp = speed_along(std::cos(direction));
  // y grows downwards, hence the minus: an `angle` of 90 gives -`spd`, straight up.
  vsp = speed_along(-std::sin(direction));
  fanID = fan;
}

void obj_toxiccloud::touch(obj_bee& bee) {
  if (!bee.is_free()) return;
  bee.be_hit_by_cloud();
  disappear = true;
}
