#include "bosses/final/rat.h"

#include "bosses/final/showman.h"
#include "frame/utilities.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_zadivadazbrickball)
DEFINE_KIND(obj_zerodizazbrick)

// ---- The keeper's ball -------------------------------------------------------------------------

obj_zadivadazbrickball::obj_zadivadazbrickball() {
  sprite = mask = spr_lonebrick_roll;
  frame_speed = 0.35;
}

void obj_zadivadazbrickball::be_thrown_at(const Instance& whom, double speed) {
  calculate_jump_velocity(whom.x, whom.y, speed, grav);  // sets `hsp` and `vsp`
  const bool is_steep = std::abs(hsp) <= 4;
  if (!is_steep) movespeed = std::abs(hsp);  // a steep throw would hardly move it across the arena
}

void obj_zadivadazbrickball::alarm(int which) {
  if (which == turns_home) state = flies_home;
  else PocketHazard::alarm(which);
}

void obj_zadivadazbrickball::step() {
  if (!exists<obj_zerodizazboss_p2>()) return remove(*this);
  switch (state) {
    case bounces: return bounce_on();
    case drops: return fall_through_floor();
    case flies_home: return fly_home();
  }
}

void obj_zadivadazbrickball::bounce_on() {
  if (stands()) {
    sound_event_one_shot_3d("event:/sfx/pep/groundpound", x, y);
    create_particle(x, y + 3, Puff::groundpound);
    vsp = -14;
  }
  hsp = movespeed * facing();
  if (scr_solid(x + facing(), y)) strike_wall();
  else scr_collide();
}

// The ball drops off the wall, and turns home after a while.
void obj_zadivadazbrickball::strike_wall() {
  sound_event_one_shot_3d("event:/sfx/pep/groundpound", x, y);
  make<obj_bangeffect>(x, y);
  shake(10, 30);
  state = drops;
  sprite = spr_lonebrick_hurt;
  vsp = -5;
  hsp = -4 * facing();
  alarms[turns_home] = 25;
}

void obj_zadivadazbrickball::fly_home() {
  auto& keeper = *first<obj_zerodizazboss_p2>();
  depth = -99;
  constexpr double fastest = 20;  // pixels a frame
  return_speed = std::min(return_speed + 1, fastest);
  x = Approach(x, keeper.x, return_speed);
  y = Approach(y, keeper.y, return_speed);
  if (!overlaps(keeper)) return;
  keeper.catch_ball();
  remove(*this);
}

void obj_zadivadazbrickball::touch(obj_player& player) {
  if (state == bounces) PocketHazard::touch(player);
}

// ---- A thing to throw --------------------------------------------------------------------------

obj_zerodizazbrick::obj_zerodizazbrick() {
  sprite = mask = spr_lonebrick_roll;
  vsp = -20;
  use_collision = false;
}

// The rat comes up through the roof. As soon as it falls, the roof stops it.
void obj_zerodizazbrick::step() {
  const bool still_rises = !use_collision && !grabbed && !thrown;
  if (still_rises) {
    y += vsp;
    gain_fall_speed();
    use_collision = vsp > 0;
    return;
  }
  obj_junk::step();
  if (vsp > 0 && outside_room(100)) remove(*this);
}
