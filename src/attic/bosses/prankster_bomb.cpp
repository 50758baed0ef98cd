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
  if (kick) slide();
  else roll();
  if (alive()) scr_collide();
}

void obj_noisebossbomb::slide() {
  if (!scr_solid(x + hsp, y)) return;
  hsp = movespeed = 0;
  kick = false;
  mask = spr_player_mask;
  sprite = spr_playerN_noisebombhitwall;
  frame = 0;
}

// The bomb squats where it lands, and then hops on.
void obj_noisebossbomb::hop(bool ticks) {
  movespeed = 0;
  if (ticks) {
    sprite = spr_playerN_noisebombland;
    frame = 0;
  } else if (sprite == spr_playerN_noisebombland && at_last_frame()) {
    sprite = spr_playerN_noisebomb;
    vsp = -5;
    movespeed = 6;
  }
}

// The fuse does not burn while the bomb squats, or after it has hit a wall.
void obj_noisebossbomb::roll() {
  const bool ticks = sprite == spr_playerN_noisebomb || sprite == spr_playerN_noisebombflash;
  if (scr_solid(x + facing(), y)) scale_x = -scale_x;
  if (stands()) {
    if (drop) return explode();
    hop(ticks);
  }
  if (sprite == spr_playerN_noisebombhitwall && at_last_frame()) sprite = spr_playerN_noisebomb;
  if (!ticks) return;
  --countdown;
  if (countdown < 60) sprite = spr_playerN_noisebombflash;
  if (countdown <= 0) explode();
}

void obj_noisebossbomb::explode() {
  constexpr double damage = 50;
  make<obj_dynamiteexplosion_boss>(x, y).dmg = damage;
  destroy(*this);
}
