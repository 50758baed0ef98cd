#include "enemies/roster/chargers/snowman.h"

#include "enemies/framework/hurtboxes.h"
#include "enemies/framework/remains.h"
#include "sprites.h"

DEFINE_KIND(obj_snowman)

// Unlike other enemies, the snowman changes direction at the end of its turning animation, not at the start.
void obj_snowman::run_state() {
  const bool is_turning = state == states::idle;
  if (state != states::walk) obj_baddie::run_state();
  if (is_turning && state == states::walk) scale_x = -scale_x;
}

void obj_snowman::decide() {
  if (state == states::walk) state = states::charge;  // it never walks, not even after a stun
  const auto* player = first<obj_player1>();
  const bool may_begin_to_hurt = player && player->state != states::mach3;  // not while he runs at full speed
  if (state == states::charge && may_begin_to_hurt) hold_out(obj_forkhitbox::kind);
}

void obj_snowman::charge() {
  sprite = walkspr;
  hsp = movespeed * facing();
  if (!at_wall(facing())) return;
  hsp = 0;
  state = states::idle;
  show(breed->turnspr);
}

// Leaves a trail not only in flight, but also while the snowman slides on the ground.
void obj_snowman::alarm(int which) {
  obj_baddie::alarm(which);
  if (which == flight_copy && state == states::stun && hsp != 0) alarms[flight_copy] = 5;
}

void obj_snowman::leave_remains() {
  for (int i = 0; i < 6; ++i) {
    auto& piece = make<obj_sausageman_dead>(x, y);
    piece.sprite = spr_newpizzice_gibs;
    piece.frame = chance_of_looks.whole(0, piece.frames() - 1);
    piece.frame_speed = 0;
  }
}
