/*
 * Runs a ninja from its disguise to its fights. The sprite is the only record of the disguise, so
 * showing another sprite ends it. `wait_for` then leads through `spring_out` to the leap, which
 * `charge` steers until the ninja lands. From there `fight` keeps the distance and starts a punch
 * whenever `attack_buffer` has run out, and `attack` carries it to its last frame. `decide` counts
 * both timers down.
 */
#include "enemies/roster/fighters/ninja.h"

#include "enemies/roster/shots.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_ninja)

static constexpr int frames_to_red_copy = 5;  // in the trail of its leap

bool obj_ninja::disguised() const { return sprite == spr_pizzaboy; }

void obj_ninja::create() {
  obj_baddie::create();
  sprite = spr_pizzaboy;
  paletteselect = chance_of_looks.whole(0, 3);
}

void obj_ninja::decide() {
  if (state == states::punch) attack();
  if (const auto* player = first<obj_player1>()) {
    if (disguised()) wait_for(*player);
    else if (state == states::walk) fight(*player);
  }
  if (attack_buffer > 0) --attack_buffer;
  // Read before the count, so the 5 set by the last frame of the leap still protects for five more
  // frames.
  invincible = inv_timer > 0;
  if (invincible) --inv_timer;
}

void obj_ninja::wait_for(const obj_player& player) {
  hsp = 0;
  if (in(states::walk, states::idle) && sees(player, breed->sight)) spring_out(player);
}

void obj_ninja::spring_out(const obj_player& player) {
  create_particle(x, y, Puff::pop);
  sound_event_one_shot_3d("event:/sfx/pep/uppercut", x, y);
  face(player);
  state = states::charge;
  show(spr_ninja_uppercut);
  hsp = 4 * facing();
  vsp = -14;
  inv_timer = 5;
  alarms[rage_copy] = frames_to_red_copy;
  strike(/*ahead=*/0);
}

void obj_ninja::charge() {
  inv_timer = 5;
  hsp = 2 * facing();
  if (!alarms[rage_copy].running()) alarms[rage_copy] = frames_to_red_copy;
  if (stands()) walk_on();
}

void obj_ninja::fight(const obj_player& player) {
  feet.keep_distance(*this, player);
  if (attack_buffer > 0) return;
  // Gives 150 to 210 frames. `decide` counts them also during the disguise, so a long wait uses up
  // the first pause.
  attack_buffer = 180 + chance.whole(-30, 30);
  state = states::punch;
  show(elite ? spr_ninja_punchattack : spr_ninja_kickattack);
  hsp = 0;
}

void obj_ninja::attack() {
  hsp = 0;
  const bool strikes = picture() >= strikes_from && picture() < strikes_until;
  if (!strikes && hitboxcreate) destroy(*hitboxcreate.get());
  if (strikes && !hitboxcreate) {
    sound_event_one_shot_3d("event:/sfx/enemies/ninjakicks", x, y);
    strike(/*ahead=*/24);
  }
  if (sprite == spr_ninja_punchattack) fire_bullets();
  if (at_last_frame()) walk_on();
}

// An elite's punch fires one bullet on each of these pictures, although they all show for several frames.
void obj_ninja::fire_bullets() {
  // No two of these are neighbours: `shot` must turn false in between, or two pictures would share
  // one bullet.
  constexpr int fires_on[] = {5, 8, 11};
  const bool fires = std::ranges::count(fires_on, picture()) > 0;
  if (fires && !shot) fire<obj_enemybullet>(x, y + 6, facing());
  shot = fires;
}

void obj_ninja::strike(double ahead) {
  obj_hurtbox& blow = strike_out(obj_forkhitbox::kind);
  blow.sprite = spr_bighitbox;
  blow.ahead = ahead;
}
