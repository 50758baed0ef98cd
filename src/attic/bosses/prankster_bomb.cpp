/*
 * Moves a bomb frame by frame until it explodes. Each step either slides it or lets it hop, and
 * only hopping burns the fuse. A wall ends the slide and leaves the bomb hopping. The picture
 * doubles as the bomb's state, since it tells whether the fuse burns and whether a squat or a
 * knock against a wall is over.
 */
#include "attic/bosses/hitboxes.h"
#include "attic/bosses/prankster.h"
#include "player/core/player.h"
#include "sprites.h"

DEFINE_KIND(obj_noisebossbomb)

void obj_noisebossbomb::create() {
  sprite = spr_playerN_noisebomb;
  mask = spr_player_mask;
  depth = -10;
  frame_speed = 0.35;
}

void obj_noisebossbomb::step() {
  hsp = facing() * movespeed;
  if (slides) slide();
  else hop();
  // A landing or the fuse may just have destroyed the bomb.
  if (alive()) scr_collide();
}

void obj_noisebossbomb::slide() {
  if (!scr_solid(x + hsp, y)) return;
  hsp = movespeed = 0;
  slides = false;
  mask = spr_player_mask;
  sprite = spr_playerN_noisebombhitwall;
  frame = 0;
}

// The bomb squats where it lands, and then hops on. Meanwhile its fuse does not burn, nor after it has hit a wall.
void obj_noisebossbomb::hop() {
  // Read before the picture changes, so the frame of landing still counts against the fuse.
  const bool burns = sprite == spr_playerN_noisebomb || sprite == spr_playerN_noisebombflash;
  if (scr_solid(x + facing(), y)) scale_x = -scale_x;
  if (stands()) {
    if (explodes_on_landing) return explode();
    movespeed = 0;
    if (burns) {  // it has just landed
      sprite = spr_playerN_noisebombland;
      frame = 0;
    } else if (sprite == spr_playerN_noisebombland && at_last_frame()) {
      sprite = spr_playerN_noisebomb;
      vsp = -5;
      movespeed = 6;
    }
  }
  if (sprite == spr_playerN_noisebombhitwall && at_last_frame()) sprite = spr_playerN_noisebomb;
  if (burns) burn_fuse();
}

void obj_noisebossbomb::burn_fuse() {
  --countdown;
  if (countdown < 60) sprite = spr_playerN_noisebombflash;
  if (countdown <= 0) explode();
}

void obj_noisebossbomb::explode() {
  constexpr double damage = 50;
  make<obj_dynamiteexplosion_boss>(x, y).dmg = damage;
  destroy(*this);
}
