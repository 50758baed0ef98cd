#include "enemies/roster/flyers/ancho.h"

#include "enemies/framework/hurtboxes.h"
#include "presentation/camera.h"
#include "sprites.h"

DEFINE_KIND(obj_ancho)

// Charges only from the height at which it was placed, to which it floats back after a stun. One that a spawner has
// made is `important`, and never attacks.
void obj_ancho::decide() {
  const bool is_ready = state == states::walk && y == start_y && !important;
  const auto* player = seen_player(breed->sight);
  if (!is_ready || !player) return;
  face(*player);
  state = states::charge;
  show(spr_ancho_chargestart);
  play_charge_sound();
}

void obj_ancho::charge() {
  if (sprite == spr_ancho_chargestart && at_last_frame()) {
    show(spr_ancho_charge);
    strike_out(obj_forkhitbox::kind);
  }
  const bool darts = sprite == spr_ancho_charge;
  hsp = darts ? 10 * facing() : 0;
  if (!at_wall(hsp, solids)) return;
  state = states::stun;
  stunned = 100;
}

void obj_ancho::start_rage(const obj_player& player) {
  obj_baddie::start_rage(player);
  strike_out(obj_forkhitbox::kind).sprite = spr_bighitbox;
}

// Winds up in the air, drops straight down onto the ground, and gets up again.
void obj_ancho::rage() {
  constexpr Sprite winds_up = spr_ancho_rage1, drops = spr_ancho_rage2, gets_up = spr_ancho_rage3;
  if (sprite == winds_up && at_last_frame()) show(drops);
  if (sprite == drops && grounded) {
    shake(10, 30);
    sound_event_one_shot_3d("event:/sfx/pep/groundpound", x, y);
    show(gets_up);
  }
  hsp = 0;
  vsp = sprite == drops ? 10 : 0;
  if (sprite == gets_up && at_last_frame()) end_rage();
}
