// How the prankster throws and kicks his bombs, and what they do then.

#include "attic/bosses/hitboxes.h"
#include "attic/bosses/prankster.h"
#include "frame/utilities.h"
#include "sprites.h"

DEFINE_KIND(obj_noisebossbomb)

// Places a bomb. One that would be inside a wall is pushed on until it is free.
obj_noisebossbomb& obj_noisebossOLD::leave_bomb(double to_right) {
  auto& bomb = make<obj_noisebossbomb>(x + to_right, y);
  for (int steps = room_width(); steps > 0 && bomb.scr_solid(bomb.x, bomb.y); --steps) bomb.x += facing();
  bomb.scale_x = facing();
  return bomb;
}

void obj_noisebossOLD::throw_bomb() {
  state = throws;
  show(spr_playerN_noisebombthrow);
  leave_bomb().be_thrown();
}

void obj_noisebossOLD::kick_bomb() {
  state = throws;
  plan.bombkicked = false;
  show(spr_playerN_noisebombkick);
}

// Throws and kicks take turns, for as many bombs as are left.
void obj_noisebossOLD::boss_noise_throwing() {
  frame_speed = 0.35;
  movespeed = Approach(movespeed, 0, 0.5);
  hsp = facing() * movespeed;
  const bool kicks = sprite == spr_playerN_noisebombkick;
  constexpr int foot_hits = 4;  // drawing of the kick
  if (kicks && frame >= foot_hits && !plan.bombkicked) {
    plan.bombkicked = true;
    leave_bomb(/*to_right=*/20).be_kicked();
  }
  if (!at_last_frame()) return;
  if (plan.bombcount <= 0) {
    state = states::normal;
    return;
  }
  --plan.bombcount;
  if (kicks) throw_bomb();
  else kick_bomb();
}

// ---- The bomb ----------------------------------------------------------------------------------

void obj_noisebossbomb::create() {
  sprite = spr_playerN_noisebomb;
  mask = spr_player_mask;
  depth = -10;
  frame_speed = 0.35;
}

void obj_noisebossbomb::be_kicked() {
  course = slides;
  movespeed = 10;
  sprite = spr_playerN_noisebombslide;
  mask = spr_crouchmask;
}

void obj_noisebossbomb::step() {
  hsp = facing() * movespeed;
  if (course == slides) slide();
  else hop();
  if (alive()) scr_collide();
}

void obj_noisebossbomb::slide() {
  if (!scr_solid(x + hsp, y)) return;
  hsp = movespeed = 0;
  course = hops;
  mask = spr_player_mask;
  sprite = spr_playerN_noisebombhitwall;
  frame = 0;
}

// The bomb squats where it lands, and then hops on. Meanwhile its fuse does not burn, nor after it has hit a wall. Once
// it flashes, it stays where it lands.
void obj_noisebossbomb::hop() {
  const bool burns = sprite == spr_playerN_noisebomb || sprite == spr_playerN_noisebombflash;
  if (scr_solid(x + facing(), y)) scale_x = -scale_x;
  if (stands()) {
    if (course == drops) return explode();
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
  constexpr int flashes = 60;  // frames, at the end
  --countdown;
  if (countdown < flashes) sprite = spr_playerN_noisebombflash;
  if (countdown <= 0) explode();
}

void obj_noisebossbomb::explode() {
  constexpr double damage = 50;
  make<obj_dynamiteexplosion_boss>(x, y).dmg = damage;
  destroy(*this);
}
