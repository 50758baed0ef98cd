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
  const bool is_ready = state == states::walk && cooldown <= 0;
  const auto* player = seen_player(breed->sight);
  if (!is_ready || !player) return;
  face(*player);
  state = states::throw_;
  show(spr_badrat_attack1);
  hsp = 0;
}

void obj_badrat::touch(obj_parryhitbox& parry) {
  if (state == states::throw_) parry.parry(*this, obj_parryhitbox::faces_it);
}

// ---- The lunge ---------------------------------------------------------------------------------

// The picture tells the part of the lunge. Each part ends by showing the picture of the next one.
void obj_badrat::lunge() {
  if (sprite == spr_badrat_attack1) crouch();
  else if (sprite == spr_badrat_attack2) dash();
  else if (sprite == spr_badrat_attack2end) land();
  else skid();
}

void obj_badrat::crouch() {
  hsp = 0;
  if (!at_last_frame()) return;
  sound_event_one_shot_3d("event:/sfx/enemies/badrat", x, y);
  show(spr_badrat_attack2);
  cooldown = 30;  // the dash takes off two in each frame
}

// Lasts until the cooldown has run out. In the air the rat flies on until it reaches the ground or a wall.
void obj_badrat::dash() {
  race_ahead();
  if (cooldown > 0) --cooldown;  // the second one of this frame, after that in `run_state`
  else if (grounded || at_wall(facing())) show(spr_badrat_attack2end);
}

void obj_badrat::land() {
  race_ahead();
  if (at_last_frame()) show(spr_badrat_attack3);
}

void obj_badrat::race_ahead() {
  hsp = 8 * facing();
  if (!alarms[rage_copy].running()) alarms[rage_copy] = 5;  // frames until the next red copy in its trail
  hold_out(obj_forkhitbox::kind);
}

void obj_badrat::skid() {
  hsp = Approach(hsp, 0, 0.2);
  if (!at_last_frame()) return;
  cooldown = 80;
  walk_on();
}
