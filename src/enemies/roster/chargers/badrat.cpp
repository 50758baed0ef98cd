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

// The picture says how far the lunge has come.
void obj_badrat::lunge() {
  const bool crouches = sprite == spr_badrat_attack1, skids = sprite == spr_badrat_attack3;
  if (crouches) crouch();
  else if (skids) skid();
  else dash();
}

void obj_badrat::crouch() {
  hsp = 0;
  if (!at_last_frame()) return;
  sound_event_one_shot_3d("event:/sfx/enemies/badrat", x, y);
  show(spr_badrat_attack2);
  constexpr int shortest_dash = 15;  // frames
  cooldown = 2 * shortest_dash;      // a dash takes off two in each frame: `run_state` one, and `dash` one
}

// Dashes ahead. In the air the rat flies on until it lands or meets a wall.
void obj_badrat::dash() {
  hsp = 8 * facing();
  if (!alarms[rage_copy].running()) alarms[rage_copy] = 5;
  if (!hitboxcreate) strike_out(obj_forkhitbox::kind);
  if (sprite == spr_badrat_attack2end) {
    if (at_last_frame()) show(spr_badrat_attack3);
  } else if (cooldown > 0) {
    --cooldown;
  } else if (grounded || at_wall(facing())) {
    show(spr_badrat_attack2end);
  }
}

void obj_badrat::skid() {
  hsp = Approach(hsp, 0, 0.2);
  if (!at_last_frame()) return;
  cooldown = 80;
  walk_on();
}
