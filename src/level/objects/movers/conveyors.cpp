#include "level/objects/movers/conveyors.h"

#include "engine/draw.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/objects/strip.h"
#include "sprites.h"

DEFINE_KIND(obj_railparent)
DEFINE_KIND(obj_railh)
DEFINE_KIND(obj_railh2)
DEFINE_KIND(obj_railv)
DEFINE_KIND(obj_railswitchslow)
DEFINE_KIND(obj_railswitchnone)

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
  heed_power();
  if (!placed()) room_start();  // it runs by itself for a placed belt, once all walls are there
}

// A solid beside the belt hides its end.
void obj_railparent::room_start() {
  if (touching<obj_solid>(x - 1, y)) spr_left = {};
  if (touching<obj_solid>(x + 1, y)) spr_right = {};
}

// Runs a frame after `heed_power`, so that a `maxmovespeed` counts that was set right after the belt was made.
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
  global.railspeed = power_after(global.railspeed);
  for (auto& belt : all<obj_railparent>()) belt.heed_power();
  sound_event_one_shot_3d("event:/sfx/misc/switchend", x, y);
}
