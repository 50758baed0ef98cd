/*
 * Leads a soldier from its bush through patrols to bursts of fire. While idle, `ambush` uses the
 * sprite to tell hiding from coming out; then `patrol` waits for `attack_cooldown` and a visible
 * player, and `shoot` spends `bullet_count`, spaced by the `reload` alarm. An elite's stab runs in
 * `rage`.
 */
#include "enemies/roster/fighters/soldier.h"

#include "enemies/framework/hurtboxes.h"
#include "enemies/roster/shots.h"
#include "frame/utilities.h"
#include "sprites.h"

DEFINE_KIND(obj_soldier)

void obj_soldier::create() {
  obj_baddie::create();
  sprite = spr_soldier_bush;
}

// Aims here and not in `decide`, which comes after the check for a rage: a soldier shoots rather than stabs.
void obj_soldier::run_state() {
  // The base's turn is left out during a burst, so `shoot` alone decides when it ends.
  if (state == states::charge) return shoot();
  obj_baddie::run_state();
  if (state == states::idle) ambush();
  if (state == states::walk) patrol();
}

void obj_soldier::ambush() {
  const bool comes_out = sprite == spr_soldier_idleend;
  if (comes_out) {
    if (at_last_frame()) walk_on();
  } else if (const auto* player = seen_player(breed->sight)) {
    face(*player);
    show(spr_soldier_idleend);
  }
}

void obj_soldier::patrol() {
  if (attack_cooldown > 0) {
    --attack_cooldown;
  } else if (const auto* player = seen_player(breed->sight)) {
    face(*player);
    state = states::charge;
    show(spr_soldier_shootstart);
    bullet_count = 3;
  }
}

void obj_soldier::shoot() {
  hsp = Approach(hsp, 0, 0.5);
  const bool raises_gun = sprite == spr_soldier_shootstart && !at_last_frame();
  if (raises_gun) return;
  if (bullet_count > 0) {
    if (!alarms[reload].running()) fire_bullet();
  } else if (at_last_frame()) {
    // Counted only in `patrol`, so time spent stunned or raging does not shorten it.
    attack_cooldown = 120;
    walk_on();
  }
}

void obj_soldier::fire_bullet() {
  --bullet_count;
  alarms[reload] = 10;
  show(spr_soldier_shoot);
  // `shoot` takes 0.5 off in each frame, so a push of 4 is gone after 8 frames, before the next
  // bullet.
  hsp -= 4 * facing();  // the recoil
  fire<obj_enemybullet>(x, y, facing());
  sound_event_one_shot_3d("event:/sfx/enemies/killingblow", x, y);
}

// An elite's rage: a stab with a knife.
void obj_soldier::rage() {
  hsp = 0;
  hold_out(obj_forkhitbox::kind);
  if (at_last_frame()) end_rage();
}
