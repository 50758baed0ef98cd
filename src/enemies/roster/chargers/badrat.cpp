#include "enemies/roster/chargers/badrat.h"

#include "enemies/framework/hurtboxes.h"
#include "frame/utilities.h"
#include "sprites.h"

DEFINE_KIND(obj_badrat)

void obj_badrat::run_state() {
  if (cooldown > 0) --cooldown;
  if (state == states::throw_) return lunge();
  if (state != states::bump) return obj_baddie::run_state();

  sprite = spr_badrat_stun;
  if (stands()) walk_on();
}

void obj_badrat::decide() {
  const auto* player = first<obj_player1>();
  if (state != states::walk || cooldown > 0 || !player || !sees(*player, breed->sight)) return;
  face(*player);
  state = states::throw_;
  show(spr_badrat_attack1);
  hsp = 0;
}

void obj_badrat::touch(obj_parryhitbox& parry) {
  if (state == states::throw_) parry.parry(*this, obj_parryhitbox::faces_it);
}

// ---- The lunge ---------------------------------------------------------------------------------

// Each part of the lunge has pictures of its own, and shows those of the next part when it ends.
void obj_badrat::lunge() {
  if (sprite == spr_badrat_attack1) crouch();
  else if (sprite == spr_badrat_attack3) skid();
  else dash();
}

void obj_badrat::crouch() {
  hsp = 0;
  if (!at_last_frame()) return;
  sound_event_one_shot_3d("event:/sfx/enemies/badrat", x, y);
  show(spr_badrat_attack2);
  cooldown = 30;  // lasts for 15 frames: a dash counts it down twice in each
}

// Dashes ahead until the cooldown has run out. In the air the rat flies on until it lands or meets a wall.
void obj_badrat::dash() {
  hsp = 8 * facing();
  if (!alarms[rage_copy].running()) alarms[rage_copy] = 5;  // frames until the next red copy in its trail
  if (!hitboxcreate) strike_out(obj_forkhitbox::kind);
  if (sprite == spr_badrat_attack2end) {
    if (at_last_frame()) show(spr_badrat_attack3);
  } else if (cooldown > 0) {
    --cooldown;  // for the second time in this frame, after `run_state`
  } else if (grounded || at_wall(facing())) {
    show(spr_badrat_attack2end);
  }
}

void obj_badrat::skid() {
  hsp = Approach(hsp, 0, 0.2);
  if (!at_last_frame()) return;
  cooldown = 80;  // its rest
  walk_on();
}
