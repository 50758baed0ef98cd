#include "enemies/roster/walkers/weenie.h"

#include "sprites.h"

DEFINE_KIND(obj_weenie)
DEFINE_KIND(obj_weeniehitbox)

// A weenie in the player's hands or behind a secret block stays there.
bool obj_weenie::can_be_upset() const {
  return !in(states::tumble, states::stun, states::grabbed, states::secrethide);
}

void obj_weenie::run_state() {
  if (!in(states::stun, states::tumble)) stunstate = false;
  constexpr double nearly_recovered = 50;  // frames that are left of a stun
  const bool lies_stunned = state == states::stun && grounded && stunned > nearly_recovered;
  if (lies_stunned && !stunstate) start_rolling();
  invincible = state == states::tumble;
  if (state == states::tumble) return roll();
  obj_baddie::run_state();
}

void obj_weenie::start_rolling() {
  state = states::tumble;
  stunstate = true;
  stunned = 0;
  stuntimer = stunmax;
}

void obj_weenie::roll() {
  grav = 0.5;  // a punch sends a weenie off without gravity
  sprite = spr_weenie_roll;
  hsp = 7 * facing();
  const double ahead = x + facing();
  const bool meets_wall = scr_solid(ahead, y) && (!scr_slope() || scr_solid(ahead, y - 5));
  if (meets_wall) scale_x = -scale_x;
  --stuntimer;
  if (stuntimer <= 0) state = states::stun;
  if (!hitboxID) make_hitbox();
}

void obj_weenie::make_hitbox() {
  auto& hitbox = make<obj_weeniehitbox>(x, y);
  hitbox.baddieID = this;
  hitboxID = hitbox;
}

void obj_weenie::touch(Instance& other) {
  auto* weenie = other.as<obj_weenie>();
  const bool rolls_through = weenie && state == states::tumble;  // others of its kind do not stop it
  if (!rolls_through) obj_baddie::touch(other);
  const bool knocks_over = weenie && thrown && weenie->can_be_upset();
  if (!knocks_over) return;
  weenie->state = states::stun;
  weenie->stunned = 100;
  weenie->vsp = -5;
}

// ---- The box of a rolling weenie ---------------------------------------------------------------

void obj_weeniehitbox::create() { sprite = spr_weenie_hitbox; }

void obj_weeniehitbox::step() {
  if (!baddieID || baddieID->state != states::tumble) return remove(*this);
  x = baddieID->x;
  y = baddieID->y;
  scale_x = baddieID->scale_x;
}

void obj_weeniehitbox::touch(obj_weenie& other) {
  if (baddieID == other || !other.can_be_upset()) return;
  other.start_rolling();
  other.vsp = -6;
}
