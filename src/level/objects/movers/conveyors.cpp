#include "level/objects/movers/conveyors.h"

#include "engine/draw.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/objects/blows/spikes.h"
#include "level/objects/movers/hands.h"
#include "level/objects/movers/launchers.h"
#include "level/objects/strip.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_railparent)
DEFINE_KIND(obj_railh)
DEFINE_KIND(obj_railh2)
DEFINE_KIND(obj_railv)
DEFINE_KIND(obj_railswitchslow)
DEFINE_KIND(obj_railswitchnone)
DEFINE_KIND(obj_conveyorspawner)
DEFINE_KIND(obj_conveyordespawner)
DEFINE_KIND(obj_factorycreateeffect)

// ---- Belts -------------------------------------------------------------------------------------

obj_railparent::obj_railparent() {
  sprite = spr_railparent;
  visible = true;
  depth = 1;
}
obj_railh::obj_railh() {
  sprite = spr_railh;
  spr_left = spr_railhleft;
  spr_right = spr_railhright;
  dir = -1;
}
obj_railh2::obj_railh2() {
  sprite = spr_railh2;
  spr_left = spr_railh2left;
  spr_right = spr_railh2right;
}

void obj_railparent::create() {
  movespeed = maxmovespeed;
  alarms[takes_on_power] = 1;
  if (!placed()) room_start();
}

// A solid beside the belt hides its end.
void obj_railparent::room_start() {
  if (touching<obj_solid>(x - 1, y)) spr_left = {};
  if (touching<obj_solid>(x + 1, y)) spr_right = {};
}

// Takes its share of the level's present power, a frame after the belt was made or the power has changed. So it heeds a
// `maxmovespeed` that is set right after the belt was made.
void obj_railparent::alarm(int) { movespeed = maxmovespeed / global.maxrailspeed * global.railspeed; }

// The marks on the belt move as fast as its riders: 4 pixels for each frame of its picture.
void obj_railparent::draw() {
  if (outside_view(cell)) return;
  const Box all = box();
  const double picture = cycle(frame_clock.frame() * movespeed / 4, 0, frames());
  for (int left = all.left; left <= all.right; left += cell) {
    Sprite end;
    if (left == all.left) end = spr_left;
    else if (left + cell > all.right) end = spr_right;
    draw::sprite(end ? end : sprite, picture, left, y, {.scale_y = scale_y});
  }
}

obj_railv::obj_railv() {
  sprite = spr_railv;
  frame_speed = 0;
  depth = 1;
}
void obj_railv::draw() { draw_repeated(*this, x, y, -1); }

void scr_rail_phy(Thing& rider) {
  const auto* belt = rider.touching<obj_railparent>(rider.x, rider.y + 1);
  if (belt) rider.hsp_carry = belt->dir * belt->movespeed;
}

// ---- Power -------------------------------------------------------------------------------------

obj_railswitchslow::obj_railswitchslow() {
  sprite = spr_railswitchslow;
  frame_speed = 0;
  depth = 2;
}
obj_railswitchnone::obj_railswitchnone() { sprite = spr_railswitchnone; }

void obj_railswitchslow::room_start() {
  active = global.saveroom.holds(id());
  frame = active ? 1 : 0;
}

void obj_railswitchslow::touch(obj_player&) {
  if (active) return;
  active = true;
  frame = 1;
  global.saveroom.add(id());
  global.railspeed = speed_after(global.railspeed);
  for (auto& belt : all<obj_railparent>()) belt.alarms[obj_railparent::takes_on_power] = 1;
  sound_event_one_shot_3d("event:/sfx/misc/switchend", x, y);
}

// ---- Riders ------------------------------------------------------------------------------------

std::vector<Kind*> conveyor_riders() {
  return {&obj_dashpad::kind, &obj_fakesuperspring::kind, &obj_movingspike::kind, &obj_pinballlauncher::kind};
}

static std::string complaint_of(const std::vector<Kind*>& objectlist) {
  if (objectlist.empty()) return "has an empty objectlist";
  return std::count(objectlist.begin(), objectlist.end(), nullptr) ? "has a gap in its objectlist" : "";
}

obj_conveyorspawner::obj_conveyorspawner() {
  sprite = spr_conveyorspawner;
  depth = -1;
}
std::string obj_conveyorspawner::complaint() const { return complaint_of(objectlist); }

void obj_conveyorspawner::step() {
  if (delay_ > 0) {
    --delay_;
    return;
  }
  delay_ = delaymax;
  if (!complaint().empty()) return;
  dropped_ = (dropped_ + 1) % objectlist.size();
  Instance& rider = make(*objectlist[dropped_], x, y - 32);
  if (rider.is<obj_dashpad>()) rider.scale_x = dir;
  if (auto* launcher = rider.as<Launcher>()) launcher->use_collision = true;
  for (int i = 0; i < 4; ++i) make<obj_factorycreateeffect>(rider.x, rider.y);
}

obj_conveyordespawner::obj_conveyordespawner() {
  sprite = spr_conveyordespawner;
  depth = -1;
}
std::string obj_conveyordespawner::complaint() const { return complaint_of(objectlist); }

void obj_conveyordespawner::step() {
  for (const Kind* kind : objectlist) {
    Instance* rider = kind ? first_in(box(), *kind, this) : nullptr;
    if (!rider) continue;
    create_particle(rider->x, rider->y, Puff::poof);
    remove(*rider);
  }
}

static double speed_of_spark() {
  const double speed = chance_of_looks.real(2, 6);
  return speed * chance_of_looks.one_of({-1, 1});
}

void obj_factorycreateeffect::create() {
  sprite = spr_factorycreateeffect;
  frame = chance_of_looks.whole(0, frames() - 1);
  frame_speed = 0;
  angle = chance_of_looks.real(0, 360);
  depth = -99;
  hsp_ = speed_of_spark();
  vsp_ = speed_of_spark();
}

void obj_factorycreateeffect::step() {
  x += hsp_ + shake_;
  y += vsp_ + shake_;
  hsp_ = Approach(hsp_, 0, 0.25);
  vsp_ = Approach(vsp_, 0, 0.25);
  shake_ = chance_of_looks.real(-1, 1);
  if (hsp_ == 0 && vsp_ == 0) alpha -= 0.05;
  if (alpha < 0) remove(*this);
}
