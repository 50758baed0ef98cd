/*
 * Sets up, moves and ends the things that enemies throw or drop. The balloon and the bone set an
 * alarm of 100 frames in create() and end in alarm(), where the balloon leaves two projectiles
 * behind. These and the cheese fall by their own step(), and are removed outside the room or the
 * view. Their touch() puts the player into another state, unless he is beyond reach.
 */
#include "attic/enemies/missiles.h"

#include "frame/utilities.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"
#include "transformations/form.h"

DEFINE_KIND(obj_banditobomb)
DEFINE_KIND(obj_clownballoon)
DEFINE_KIND(obj_clownballoon_projectile)
DEFINE_KIND(obj_stickycheeseprojectile)
DEFINE_KIND(obj_banditochicken_projectile)

// ---- The goblins' bomb -------------------------------------------------------------------------

obj_banditobomb::obj_banditobomb() {
  grabbable = false;
  light();
  countdown = 80;
}

// ---- The clown's balloon -----------------------------------------------------------------------

void obj_clownballoon::create() {
  sprite = spr_clownballoon;
  frame_speed = 0.35;
  alarms[bursts] = 100;
}

void obj_clownballoon::alarm(int) {
  // `scale_x` decides the direction of flight, since step() adds 4 * facing() to x: one flies
  // right, the other left.
  for (int side : {1, -1}) make<obj_clownballoon_projectile>(x, y).scale_x = side;
  destroy(*this);
}

void obj_clownballoon_projectile::create() {
  sprite = spr_clownballoon_projectile;
  frame_speed = 0.35;
  vsp = -5;
}

void obj_clownballoon_projectile::step() {
  vsp += grav;
  y += vsp;
  x += 4 * facing();
  if (outside_room()) remove(*this);
}

void obj_clownballoon_projectile::touch(obj_player& player) {
  // A player who already rides is passed over, so a second projectile does not lengthen the ride.
  if (player.skateboarding || player.beyond_reach()) return;
  make<obj_genericpoofeffect>(x, y);
  player.state = states::mach2;
  player.movespeed = 10;
  player.skateboarding = true;
  player.clowntimer = 150;  // frames of the ride
}

// ---- The drop of cheese ------------------------------------------------------------------------

void obj_stickycheeseprojectile::create() {
  sprite = spr_stickycheeseprojectile;
  frame = chance_of_looks.whole(0, frames() - 1);
  frame_speed = 0;
}

void obj_stickycheeseprojectile::step() {
  x += hsp;
  y += vsp;
  // The limit is tested before the addition: 9.5 still grows to 10, and then the speed stays
  // there.
  if (vsp < 10) vsp += 0.5;
  if (outside_view()) remove(*this);
}

void obj_stickycheeseprojectile::touch(obj_player& player) {
  if (player.beyond_reach()) return;
  const Point at{x + chance_of_looks.real(-5, 5), y + chance_of_looks.real(-5, 5)};
  create_debris(at.x, at.y, spr_cheese_debris);
  remove(*this);
  hand_over(player, states::cheesepepjump);
  player.show(player.spr_cheesepepfall);
}

// ---- The chicken's bone ------------------------------------------------------------------------

void obj_banditochicken_projectile::create() {
  sprite = spr_junkenemy;
  frame_speed = 0.35;
  alarms[crumbles] = 100;
}

void obj_banditochicken_projectile::alarm(int) {
  for (int i = 0; i < 3; ++i) create_debris(x, y, spr_baddie_debris);
  destroy(*this);
}
