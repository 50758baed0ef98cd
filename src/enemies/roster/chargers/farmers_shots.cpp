/*
 * Sends missiles through walls at speeds set once in `create`: the burr goes down, while the fire
 * rises, falls back under `grav` and ends itself on the first player whom it can burn.
 */
#include "enemies/roster/chargers/farmers_shots.h"

#include "presentation/effects/particles.h"
#include "sprites.h"
#include "transformations/fire.h"

DEFINE_KIND(obj_farmerbaddie2_projectile)
DEFINE_KIND(obj_farmerbaddie3_projectile)

void obj_farmerbaddie2_projectile::create() {
  sprite = spr_farmerbaddie2_projectile;
  frame_speed = 0.35;
  vsp = 8;
  alarms[next_copy] = from_copy_to_copy;
}
void obj_farmerbaddie2_projectile::step() { fly_through_walls(*this); }

void obj_farmerbaddie3_projectile::create() {
  sprite = spr_farmerbaddie3_projectile;
  frame_speed = 0.35;
  vsp = -16;
  grav = 0.8;
}
void obj_farmerbaddie3_projectile::step() {
  fly_through_walls(*this);
  // From -16, with 0.8 added each frame, the speed reaches 0 after 20 frames, and then the fire
  // falls.
  vsp += grav;
}
void obj_farmerbaddie3_projectile::touch(obj_player& player) {
  const bool taunts = player.state == states::backbreaker;
  // A player who taunts or cannot burn leaves the fire as it is, and it flies on.
  if (taunts || !can_burn(player)) return;
  constexpr double rise = 25;  // pixels a frame
  scorch(player, rise);
  player.hsp = player.movespeed = 0;
  player.fireasslock = true;  // no steering before he falls
  player.hurted = false;      // the grace after an earlier hit ends
  sound_event_one_shot_3d("event:/sfx/pep/burn", player.x, player.y);
  destroy(*this);
}
void obj_farmerbaddie3_projectile::destroyed() { create_particle(x, y, Puff::poof); }
