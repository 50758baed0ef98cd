/*
 * Takes a squire from a stand into a gallop that a wall ends: `decide` starts it, `run_state`
 * hands state `punch` to `gallop`, and `chargebuffer` then delays the next one.
 */
#include "enemies/roster/chargers/squire.h"

#include "enemies/framework/hurtboxes.h"
#include "sprites.h"
#include "transformations/rides/weenie.h"

DEFINE_KIND(obj_weeniesquire)

void obj_weeniesquire::run_state() {
  if (state == states::punch) return gallop();
  obj_baddie::run_state();
}

void obj_weeniesquire::decide() {
  const bool is_ready = state == states::walk && chargebuffer <= 0;
  const auto* player = seen_player(breed->sight);
  if (is_ready && player) start_charge(*player);
  if (state == states::punch) hold_out(obj_forkhitbox::kind, spr_weeniesquire_hitbox);
  else if (chargebuffer > 0) --chargebuffer;
}

void obj_weeniesquire::start_charge(const obj_player& player) {
  face(player);
  state = states::punch;
  show(spr_weeniesquire_charge);
  flash = true;
  // Counts down only outside `punch`, so the 80 frames begin when the charge ends.
  chargebuffer = 80;
  chargespeed = 6;
}

void obj_weeniesquire::gallop() {
  hsp = chargespeed * facing();
  constexpr double top_speed = 24;
  // Gains 0.3 a frame: from 6 it takes 60 frames to reach 24.
  chargespeed = std::min(chargespeed + 0.3, top_speed);
  smash_blocks_ahead();
  if (!at_wall(hsp)) return;
  sound_event_one_shot_3d("event:/sfx/pep/bumpwall", x, y);
  be_thrown_back(/*back=*/8, /*up=*/5);
  stunned = 80;
}

void obj_weeniesquire::leave_remains() {
  make<obj_weeniemount>(x, y);
  obj_baddie::leave_remains();
}
