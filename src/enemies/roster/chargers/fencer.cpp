#include "enemies/roster/chargers/fencer.h"

#include "enemies/framework/hurtboxes.h"
#include "player/core/player.h"
#include "sprites.h"

DEFINE_KIND(obj_fencer)

void obj_fencer::decide() {
  if (in(states::walk, states::stun)) movespeed = 0;  // its charge is over, and it stands again
  const bool is_on_guard = state == states::walk && grounded;
  if (is_on_guard && seen_player(breed->rage.sight)) start_charge();
  if (sprite == spr_fencer_chargestart && at_last_frame()) sprite = spr_fencer_charge;
  if (in(states::walk, states::charge, states::rage)) hold_out(obj_forkhitbox::kind);
}

// The fencer charges the way it faces, even if the player is behind it.
void obj_fencer::start_charge() {
  state = states::charge;
  show(spr_fencer_chargestart);
  movespeed = 5;
  vsp = -7;
  play_charge_sound();
}

void obj_fencer::charge() {
  hsp = grounded ? movespeed * facing() : 0;
  if (at_wall(facing())) scale_x = -scale_x;
}

// An elite's rage: a lunge, from which it goes on to charge.
void obj_fencer::rage() {
  hsp = frame > lunges_after ? 12 * facing() : 0;
  if (at_last_frame()) start_charge();
}
