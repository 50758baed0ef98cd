/*
 * Drives a charging enemy by two flags, `gallops` and `stun`, which run_state() tests each frame.
 * Once the player is in sight, begin_gallop() starts the run, gallop() speeds it up until a wall
 * leads to crash(), and lie_dazed() counts `stunned` down and sets him up again. The contact box
 * from create() reads `stun` to know whether a player's blow counts.
 */
#include "attic/enemies/squire.h"

#include "attic/enemies/followers.h"
#include "attic/presentation/effects.h"
#include "enemies/framework/hurtboxes.h"
#include "frame/solids.h"
#include "frame/utilities.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "sprites.h"
#include "transformations/rides/weenie.h"

DEFINE_KIND(obj_weeniesquireOLD)

static constexpr int between_clouds = 20;  // of dust, in frames

void obj_weeniesquireOLD::create() {
  obj_baddie::create();
  auto& box = make<obj_baddiecollisionboxother>(x, y);
  box.baddieID = this;
  box.sprite = sprite;
  dustbuffer = between_clouds;
}

void obj_weeniesquireOLD::run_state() {
  const auto* player = first<obj_player1>();
  if (!player) return;
  if (stun) return lie_dazed(*player);
  hold_out(obj_forkhitbox::kind, spr_weeniesquire_hitbox);
  if (gallops) return gallop();
  if (chargebuffer > 0) --chargebuffer;
  if (chargebuffer <= 0 && sees(*player, breed->sight)) begin_gallop();
}

static constexpr int until_next_copy = 10;  // frames

void obj_weeniesquireOLD::begin_gallop() {
  gallops = true;
  show(spr_weeniesquire_charge);
  frame_speed = 0.5;
  movespeed = 1;
  vsp = -7;
  alarms[flight_copy] = until_next_copy;
}

void obj_weeniesquireOLD::gallop() {
  // Grows in the air too, though `hsp` takes it over only on the ground. From 1 it reaches 10
  // after 90 frames.
  movespeed += 0.1;
  if (grounded) {
    hsp = movespeed * facing();
    raise_dust();
  }
  const bool meets_wall = touching<obj_solid>(x + hsp, y) && !scr_slope();
  if (meets_wall) crash();
}

void obj_weeniesquireOLD::raise_dust() {
  --dustbuffer;
  if (dustbuffer > 0) return;
  dustbuffer = between_clouds;
  make<obj_cloudeffect>(x, y + feet_below);
}

// Leaves copies of himself behind, and flashes, as long as he gallops.
void obj_weeniesquireOLD::alarm(int which) {
  if (which != flight_copy) return obj_baddie::alarm(which);
  auto& copy = make<obj_afterimage>(x, y);
  copy.sprite = sprite;
  copy.scale_x = scale_x;
  flash = true;
  alarms[flash_ends] = 3;
  // Set again only during a gallop, so the row of copies ends by itself after a crash.
  if (gallops) alarms[flight_copy] = until_next_copy;
}

void obj_weeniesquireOLD::crash() {
  make<obj_bumpeffect>(x + 30 * facing(), y);
  shake(10, 30);
  gallops = false;
  stun = true;
  // The two counts run one after the other, since run_state() returns before `chargebuffer` while
  // he is dazed: 80 frames on the ground, then 80 more before he can gallop.
  stunned = chargebuffer = 80;
  sprite = stunfallspr;
  frame_speed = 0.35;
  vsp = -10;
}

void obj_weeniesquireOLD::lie_dazed(const obj_player& player) {
  // Until he stands, he slides back from the wall he was facing.
  hsp = stands() ? 0 : -5 * facing();
  --stunned;
  if (stunned > 0) return;
  face(player);
  stun = false;
  sprite = idlespr;
  hsp = 0;
  vsp = -5;
}

void obj_weeniesquireOLD::destroyed() {
  make<obj_weeniemount>(x, y);
  leave_remains();
}
