#include "enemies/roster/chargers/badrat.h"

#include "enemies/framework/hurtboxes.h"
#include "frame/utilities.h"
#include "sprites.h"

DEFINE_KIND(obj_badrat)

void obj_badrat::run_state() {
  if (cooldown > 0) --cooldown;
  if (state == states::throw_) return lunge();
  if (state != states::bump) return obj_baddie::run_state();

  // In state `bump`, into which no rule brings a rat today, it is dazed until it lands.
  sprite = spr_badrat_stun;
  if (stands()) walk_on();
}

void obj_badrat::decide() {
  const bool is_ready = state == states::walk && cooldown <= 0;
  const auto* player = seen_player(breed->sight);
  if (!is_ready || !player) return;
  face(*player);
  state = states::throw_;
  begin(crouches);
  hsp = 0;
}

void obj_badrat::touch(obj_parryhitbox& parry) {
  if (state == states::throw_) parry.parry(*this, obj_parryhitbox::faces_it);
}

// ---- The lunge ---------------------------------------------------------------------------------

void obj_badrat::begin(Part next) {
  constexpr Sprite looks[] = {spr_badrat_attack1, spr_badrat_attack2, spr_badrat_attack2end,
                              spr_badrat_attack3};  // in the order of `Part`
  part = next;
  show(looks[next]);
}

void obj_badrat::lunge() {
  switch (part) {
    case crouches: return crouch();
    case dashes: return dash();
    case lands: return land();
    case skids: return skid();
  }
}

void obj_badrat::crouch() {
  hsp = 0;
  if (!at_last_frame()) return;
  sound_event_one_shot_3d("event:/sfx/enemies/badrat", x, y);
  begin(dashes);
  cooldown = 30;  // the dash takes off two in each frame
}

// Lasts until the cooldown has run out. In the air the rat flies on until it reaches the ground or a wall.
void obj_badrat::dash() {
  race_ahead();
  if (cooldown > 0) --cooldown;  // the second one of this frame, after that in `run_state`
  else if (grounded || at_wall(facing())) begin(lands);
}

void obj_badrat::land() {
  race_ahead();
  if (at_last_frame()) begin(skids);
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
