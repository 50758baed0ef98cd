// How the prankster throws and kicks his bombs, and what they do then.

#include "attic/bosses/prankster_bombs.h"

#include "attic/bosses/hitboxes.h"
#include "attic/bosses/prankster.h"
#include "frame/utilities.h"
#include "sprites.h"

DEFINE_KIND(obj_noisebossbomb)

// A bomb that would be inside a wall is pushed on until it is free.
obj_noisebossbomb& leave_bomb(obj_noisebossOLD& boss, double to_right) {
  auto& bomb = make<obj_noisebossbomb>(boss.x + to_right, boss.y);
  for (int steps = room_width(); steps > 0 && bomb.scr_solid(bomb.x, bomb.y); --steps) bomb.x += boss.facing();
  bomb.scale_x = boss.facing();
  return bomb;
}

void throw_bomb(obj_noisebossOLD& boss) {
  boss.state = states::throwing;
  boss.show(spr_playerN_noisebombthrow);
  leave_bomb(boss).be_thrown();
}

void kick_bomb(obj_noisebossOLD& boss) {
  boss.state = states::throwing;
  boss.plan.bombkicked = false;
  boss.show(spr_playerN_noisebombkick);
}

// Throws and kicks take turns, for as many bombs as are left.
static void boss_noise_throwing(obj_noisebossOLD& boss) {
  boss.frame_speed = 0.35;
  boss.movespeed = Approach(boss.movespeed, 0, 0.5);
  boss.hsp = boss.facing() * boss.movespeed;
  const bool kicks = boss.sprite == spr_playerN_noisebombkick;
  constexpr int foot_hits = 4;  // drawing of the kick
  if (kicks && boss.frame >= foot_hits && !boss.plan.bombkicked) {
    boss.plan.bombkicked = true;
    leave_bomb(boss, /*to_right=*/20).be_kicked();
  }
  if (!boss.at_last_frame()) return;
  if (boss.plan.bombcount <= 0) {
    boss.state = states::normal;
    return;
  }
  --boss.plan.bombcount;
  if (kicks) throw_bomb(boss);
  else kick_bomb(boss);
}

static const AddedRows<MoveOf<obj_noisebossOLD>> pranksters_bombs = {
    {states::throwing, boss_noise_throwing, {.attacks = true}},
};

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
  show(spr_playerN_noisebombhitwall);
}

// The bomb squats where it lands, and then hops on. Its fuse does not burn while it squats or bounces off a wall.
void obj_noisebossbomb::hop() {
  if (scr_solid(x + facing(), y)) scale_x = -scale_x;
  if (stands()) {
    if (course == drops) return explode();
    squat();
  }
  if (sprite == spr_playerN_noisebombhitwall && at_last_frame()) sprite = spr_playerN_noisebomb;
  if (burns()) burn_fuse();
}

void obj_noisebossbomb::squat() {
  movespeed = 0;
  if (burns()) {  // it has just landed
    show(spr_playerN_noisebombland);
  } else if (sprite == spr_playerN_noisebombland && at_last_frame()) {
    sprite = spr_playerN_noisebomb;
    vsp = -5;
    movespeed = 6;
  }
}

bool obj_noisebossbomb::burns() const {
  return sprite == spr_playerN_noisebomb || sprite == spr_playerN_noisebombflash;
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
