#include "enemies/roster/walkers/weenie.h"

#include "sprites.h"

DEFINE_KIND(obj_weenie)
DEFINE_KIND(obj_weeniehitbox)

// Whether another weenie can knock this one over: not out of the player's hands, nor from behind a secret block.
static bool may_be_upset(const obj_weenie& weenie) {
  return !weenie.in(states::tumble, states::stun, states::grabbed, states::secrethide);
}

void obj_weenie::run_state() {
  if (!in(states::stun, states::tumble)) stunstate = false;
  constexpr double nearly_recovered = 50;  // frames of a stun
  const bool is_hurt = state == states::stun && stunned > nearly_recovered, has_rolled = stunstate;
  if (is_hurt && !has_rolled && grounded) start_rolling();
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
  grav = 0.5;  // a weenie that was carried has none
  sprite = spr_weenie_roll;
  hsp = 7 * facing();
  const double ahead = x + facing();
  const bool meets_wall = scr_solid(ahead, y) && (!scr_slope() || scr_solid(ahead, y - 5));
  if (meets_wall) scale_x = -scale_x;
  --stuntimer;
  if (stuntimer <= 0) state = states::stun;
  if (hitboxID) return;
  auto& hitbox = make<obj_weeniehitbox>(x, y);
  hitbox.baddieID = this;
  hitboxID = hitbox;
}

void obj_weenie::touch(Instance& other) {
  auto* weenie = other.as<obj_weenie>();
  const bool rolls_through = weenie && state == states::tumble;  // others of its kind do not stop it
  if (!rolls_through) obj_baddie::touch(other);
  if (!weenie || !thrown || !may_be_upset(*weenie)) return;
  weenie->state = states::stun;
  weenie->stunned = 100;
  weenie->vsp = -5;
}

void obj_weeniehitbox::create() { sprite = spr_weenie_hitbox; }

void obj_weeniehitbox::step() {
  if (!baddieID || baddieID->state != states::tumble) return remove(*this);
  x = baddieID->x;
  y = baddieID->y;
  scale_x = baddieID->scale_x;
}

void obj_weeniehitbox::touch(obj_weenie& other) {
  if (baddieID == other || !may_be_upset(other)) return;
  other.start_rolling();
  other.vsp = -6;
}
