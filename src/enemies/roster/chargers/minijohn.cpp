#include "enemies/roster/chargers/minijohn.h"

#include "enemies/framework/hurtboxes.h"
#include "frame/utilities.h"
#include "player/core/player.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_minijohn)

static constexpr int rest_after_punch = 100;  // frames

void obj_minijohn::create() {
  obj_baddie::create();
  sprite = spr_minijohn_charge;
  momentum = 5;
}

void obj_minijohn::run_state() {
  if (state == states::underground) return ambush();
  if (state != states::punch) return obj_baddie::run_state();
  if (sprite == spr_minijohn_punchstart) wind_up();
  else punch();
}

void obj_minijohn::decide() {
  if (in(states::walk, states::idle)) begin_chase();
  if (state != states::chase) momentum = 0;
  invincible = state == states::underground;
  tint = invincible ? Colour{128, 128, 128} : white;  // grey in the ground, where nothing can harm it
  if (ragecooldown > 0) --ragecooldown;
  const bool punches = !elite && state == states::chase && ragecooldown <= 0;  // an elite leaps instead: see `rage`
  const auto* player = seen_player(breed->rage.sight);
  if (punches && player) start_punch(*player);
}

// ---- The chase ---------------------------------------------------------------------------------

// Turns to the player, and starts slowly.
void obj_minijohn::begin_chase() {
  movespeed = 4;
  if (const auto* player = first<obj_player1>()) face(*player);
  keep_chasing();
}

void obj_minijohn::keep_chasing() {
  state = states::chase;
  sprite = spr_minijohn_charge;
}

// ---- The punch, and the leap of an elite -------------------------------------------------------

void obj_minijohn::start_punch(const obj_player& player) {
  face(player);
  state = states::punch;
  show(spr_minijohn_punchstart);
  ragecooldown = rest_after_punch;  // counts if a blow interrupts the punch; otherwise the rest begins after it
}

void obj_minijohn::wind_up() {
  hsp = Approach(hsp, 0, 1);
  if (!at_last_frame()) return;
  sound_event_one_shot_3d("event:/sfx/enemies/minijohnpunch", x, y);
  punchspd = 8;
  show(spr_minijohn_punch);
  strike_out(obj_forkhitbox::kind).sprite = spr_bighitbox;
  punch();  // begins in this frame
}

void obj_minijohn::punch() {
  hsp = punchspd * facing();
  if (danger_ahead()) hsp = punchspd = 0;
  punchspd = Approach(punchspd, 0, 0.25);
  smash_block(hsp);
  if (!at_last_frame()) return;
  ragecooldown = rest_after_punch;
  keep_chasing();
}

// An elite's rage: a leap at the player.
void obj_minijohn::rage() {
  if (!hitboxcreate) {
    vsp = -8;
    strike_out(obj_forkhitbox::kind).sprite = spr_bighitbox;
  }
  hsp = movespeed * facing();
  if (sprite == spr_minijohn_rage1 && at_last_frame()) show(spr_minijohn_rage2);
  if (stands()) begin_chase();
}

// ---- In the ground -----------------------------------------------------------------------------

// Waits in the ground until a player comes near, digs itself out, jumps, and begins the chase where it lands.
void obj_minijohn::ambush() {
  hsp = 0;
  if (has_jumped) {
    if (stands()) keep_chasing();
    return;
  }
  vsp = std::max(vsp, 0.0);
  sprite = spr_minijohn_ground;
  if (underground) listen();
  else if (at_last_frame()) jump_out();
}

void obj_minijohn::listen() {
  frame = 0;
  const auto* player = seen_player({.width = 200, .height = 60, .plumb = true});
  if (!player) return;
  underground = false;
  turn_from(*player);
  sound_event_one_shot_3d("event:/sfx/enemies/comingoutground", x, y);
}

void obj_minijohn::jump_out() {
  has_jumped = true;
  show(spr_minijohn_stun);
  vsp = -4;
  for (int i = 0; i < 3; ++i) create_debris(x, y + feet_below, spr_minijohn_grounddebris);
}
