#include "bosses/final/pockets.h"

#include "bosses/fight/boss_effects.h"
#include <numbers>

#include "bosses/final/showman.h"
#include "engine/draw.h"
#include "frame/utilities.h"
#include "player/moveset/throw.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "presentation/palette.h"
#include "sprites.h"

DEFINE_KIND(PocketHazard)
DEFINE_KIND(obj_zerodizazbrick)
DEFINE_KIND(obj_zadivadazportrait)
DEFINE_KIND(obj_zadivadazbullet)
DEFINE_KIND(obj_zadivadazminigun)
DEFINE_KIND(obj_zadivadazbrickball)

// This is not left to `scr_hurtplayer`, which spares a knight only once his armour is on.
void PocketHazard::touch(obj_player& player) {
  if (player.state != states::knightpep) player.scr_hurtplayer(*this);
}

void gain_speed(Thing& falling) { falling.vsp = std::min(falling.vsp + falling.grav, 20.0); }

static void fall_through_floor(Thing& thing) {
  gain_speed(thing);
  thing.x += thing.hsp;
  thing.y += thing.vsp;
}

// ---- The television ----------------------------------------------------------------------------

static constexpr double rise_of_television = -18;  // `vsp` when it is thrown, and after each bounce

obj_zadivadazportrait::obj_zadivadazportrait() {
  sprite = mask = spr_zadivadaz_TVprojectile;
  unpickable = true;
  depth = -10;
  vsp = rise_of_television;
}

void obj_zadivadazportrait::create() {
  frame_speed = 0.35;
  alarms[next_copy] = frames_to_copy;
}

void obj_zadivadazportrait::alarm(int) {
  leave_red_copy(*this);
  alarms[next_copy] = frames_to_copy;
}

void obj_zadivadazportrait::step() {
  if (thrown || touching<obj_swordhitbox>()) return obj_junk::step();
  if (vsp > 0) depth = 0;
  if (sprite == spr_zadivadaz_TVprojectilebounce && at_last_frame()) sprite = spr_zadivadaz_TVprojectile;
  if (scr_solid(x + dir * spd, y)) {
    sound_event_one_shot_3d("event:/sfx/pep/bumpwall", x, y);
    dir = -dir;
  }
  if (stands()) bounce();
  hsp = dir * spd;
  scr_collide();
}

void obj_zadivadazportrait::bounce() {
  --bounces;
  if (bounces < 0) {
    for (int i = 0; i < 3; ++i) create_debris(x, y, spr_zadivadaz_TVprojectile).frame = i;
    return remove(*this);
  }
  sound_event_one_shot_3d("event:/sfx/zadivadaz/tvbounce", x, y);
  shake(3, 5);
  vsp = rise_of_television;
  sprite = spr_zadivadaz_TVprojectilebounce;
  frame = 0;
}

void obj_zadivadazportrait::touch(obj_player& player) {
  const bool grabs_it = player.state == states::handstandjump;
  const bool is_safe = player.is(traits::knight) || grabs_it;
  if (!thrown && !is_safe) player.scr_hurtplayer(*this);
}

// The television wears the player's colours.
void obj_zadivadazportrait::draw() {
  const auto* player = first<obj_player1>();
  draw::sprite(sprite, frame, x, y, {.effect = clothes(spr_player_palette, player ? player->paletteselect : 1)});
}

// ---- The minigun -------------------------------------------------------------------------------

obj_zadivadazbullet::obj_zadivadazbullet() {
  sprite = spr_minigun_bullet;
  frame_speed = 0.35;
  depth = -30;
}

void obj_zadivadazbullet::step() {
  constexpr double speed = 15;  // pixels a frame
  const double direction = angle * std::numbers::pi / 180;
  x += speed * std::cos(direction);
  y -= speed * std::sin(direction);
  if (at_last_frame()) frame_speed = 0;
  if (outside_room(100)) remove(*this);
}

obj_zadivadazminigun::obj_zadivadazminigun() {
  sprite = spr_thrown_gun;
  frame_speed = 0.35;
  grav = 0.3;
}

void obj_zadivadazminigun::step() {
  fall_through_floor(*this);
  if (y > room_height() + 100) remove(*this);
}

// ---- The rider's rat, as the keeper's ball -----------------------------------------------------

obj_zadivadazbrickball::obj_zadivadazbrickball() {
  sprite = mask = spr_lonebrick_roll;
  frame_speed = 0.35;
}

void obj_zadivadazbrickball::be_thrown_at(const Instance& whom, double speed) {
  calculate_jump_velocity(whom.x, whom.y, speed, grav);  // sets `hsp` and `vsp`
  const bool is_steep = std::abs(hsp) <= 4;
  if (!is_steep) movespeed = std::abs(hsp);  // a steep ball crosses the arena, too
}

void obj_zadivadazbrickball::alarm(int which) {
  if (which == turns_home) state = flies_home;
  else PocketHazard::alarm(which);
}

void obj_zadivadazbrickball::step() {
  if (!exists<obj_zerodizazboss_p2>()) return remove(*this);
  switch (state) {
    case bounces: return bounce_on();
    case drops: return fall_through_floor(*this);
    case flies_home: return fly_home();
  }
}

// Bounces along the floor. At a wall the ball drops, and turns home after a while.
void obj_zadivadazbrickball::bounce_on() {
  if (stands()) {
    sound_event_one_shot_3d("event:/sfx/pep/groundpound", x, y);
    create_particle(x, y + 3, Puff::groundpound);
    vsp = -14;
  }
  hsp = movespeed * facing();
  if (!scr_solid(x + facing(), y)) return scr_collide();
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

// ---- The rider's rat, for the player to throw --------------------------------------------------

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
    gain_speed(*this);
    use_collision = vsp > 0;
    return;
  }
  obj_junk::step();
  if (vsp > 0 && outside_room(100)) remove(*this);
}
