/*
 * Runs a limb that waits in place and strikes at a player who comes near, then again on a timer.
 * `run_state` switches between `lurk`, which starts a blow, and the blow itself, which returns to
 * lurking when its picture ends. Other states are left to `obj_baddie`.
 */
#include "attic/bosses/limbs.h"

#include "enemies/framework/hurtboxes.h"
#include "player/core/player.h"
#include "sprites.h"

DEFINE_KIND(obj_fakepeplimb)
DEFINE_KIND(obj_fakepeplimb2)

void obj_fakepeplimb::create() {
  obj_baddie::create();
  show(ceiling ? spr_hidden_limb_ceiling : spr_hidden_limb);
}

void obj_fakepeplimb::run_state() {
  // In any other state, such as a stun, a limb on the ceiling gets its weight back and falls.
  const bool hangs = ceiling && in(lurks, strikes);
  grav = hangs ? 0 : 0.5;
  switch (state) {
    case lurks: return lurk();
    case strikes:
      hsp = 0;
      if (at_last_frame()) end_blow();
      return;
    case states::walk:  // after a stun, the limb goes on from the floor
      ceiling = false;
      state = lurks;
      return;
    default: return obj_baddie::run_state();
  }
}

void obj_fakepeplimb::lurk() {
  hsp = frame = frame_speed = 0;
  if (!hidden) --cooldown;
  const bool begins = hidden ? notices_player() : cooldown <= 0;
  if (begins) begin_blow();
}

bool obj_fakepeplimb::notices_player() const {
  constexpr double reach = 200, reach_up = 300;  // pixels
  const auto* player = nearest<obj_player>(x, y);
  return player && std::abs(player->x - x) < reach && std::abs(player->y - y) < reach_up;
}

void obj_fakepeplimb::begin_blow() {
  constexpr int between_blows = 100;  // frames
  hidden = false;
  // Counts down only while the limb lurks, so the pause begins after the blow has ended.
  cooldown = between_blows;
  state = strikes;
  frame_speed = 0.35;
  blow = strike_out(obj_forkhitbox::kind);
  blow->mask = sprite;
  blow->visible = false;
}

void obj_fakepeplimb::end_blow() {
  state = lurks;
  // The hitbox may be gone before the picture ends.
  if (blow) destroy(*blow);
}
