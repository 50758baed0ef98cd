#include "bosses/final/pockets.h"

#include "frame/utilities.h"
#include "sprites.h"

DEFINE_KIND(PocketHazard)
DEFINE_KIND(obj_zadivadazbullet)
DEFINE_KIND(obj_zadivadazminigun)

// Spares a knight from the moment he draws his sword. `scr_hurtplayer` does so only once his armour is on.
void PocketHazard::touch(obj_player& player) {
  if (player.state != states::knightpep) player.scr_hurtplayer(*this);
}

void PocketHazard::fall_through_floor() {
  gain_fall_speed();
  x += hsp;
  y += vsp;
}

// ---- The minigun -------------------------------------------------------------------------------

obj_zadivadazbullet::obj_zadivadazbullet() {
  sprite = spr_minigun_bullet;
  frame_speed = 0.35;
  depth = -30;
  from_copy_to_copy = 8;
}

void obj_zadivadazbullet::step() {
  constexpr double speed = 15;  // pixels a frame
  x += speed * std::cos(radians(angle));
  y -= speed * std::sin(radians(angle));
  if (at_last_frame()) frame_speed = 0;
  if (outside_room(100)) remove(*this);
}

obj_zadivadazminigun::obj_zadivadazminigun() {
  sprite = spr_thrown_gun;
  frame_speed = 0.35;
  grav = 0.3;
}

void obj_zadivadazminigun::step() {
  fall_through_floor();
  if (y > room_height() + 100) remove(*this);
}
