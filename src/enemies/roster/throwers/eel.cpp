#include "enemies/roster/throwers/eel.h"

#include "enemies/roster/shots.h"
#include "enemies/roster/smoke.h"
#include "frame/solids.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

DEFINE_KIND(obj_smokingpizzaslice)

void obj_smokingpizzaslice::run_state() {
  if (cough_rest > 0) --cough_rest;
  if (state != states::rage) shot = false;
  if (state != states::walk) return obj_baddie::run_state();
  if (substate != turns) --substate_buffer;
  if (substate_buffer <= 0) change_substate();
  wander();
}

void obj_smokingpizzaslice::begin(Substate next) {
  substate = next;
  substate_buffer = substate_max;
}

void obj_smokingpizzaslice::change_substate() {
  Substate next = substate;
  while (next == substate) next = chance.one_of({creeps, rests, turns});
  begin(next);
  if (substate == creeps) scale_x = chance.one_of({-1, 1});
}

void obj_smokingpizzaslice::wander() {
  Sprite look = spr_pizzaslug_turn;
  if (substate == creeps) look = walkspr;
  if (substate == rests) look = idlespr;
  if (sprite != look) show(look);
  if (substate == creeps) return creep();
  hsp = 0;
  if (substate == turns) turn();
}

void obj_smokingpizzaslice::creep() {
  if (touching<obj_solid>()) --y;  // an eel that was placed in the floor rises out of it by a pixel a frame
  else scr_enemy_walk();
}

void obj_smokingpizzaslice::turn() {
  if (!at_last_frame()) return;
  scale_x = -scale_x;
  begin(rests);
  show(idlespr);
}

// Coughs when a player is in sight. Shots and coughs keep a pause between them: `ragebuffer` counts that after a shot,
// and `cough_rest` that after a cough.
void obj_smokingpizzaslice::decide() {
  const bool is_ready = state == states::walk && may_rage() && ragebuffer <= 0;
  const auto* player = seen_player(breed->sight);
  if (is_ready && player) cough_at(*player);
}

void obj_smokingpizzaslice::cough_at(const obj_player& player) {
  face(player);
  state = states::throw_;
  show(breed->throws.look);
  cough_rest = 160;
  substate_buffer = 0;  // after the cough it changes its substate at once
}

void obj_smokingpizzaslice::let_go() {
  begin(chance.one_in(3) ? creeps : rests);
  sound_event_one_shot_3d("event:/sfx/enemies/coughing", x, y);
  auto& puff = make<obj_smokingprojectile>(x + 50 * facing(), y + 20);
  puff.scale_x = facing();
  puff.chokes = true;
}

void obj_smokingpizzaslice::rage() {
  hsp = 0;
  if (at_last_frame()) return end_rage();
  if (picture() != fires_on || shot) return;
  shot = true;
  auto& flare = make<obj_parryeffect>(x + 70 * facing(), y + 8);
  flare.sprite = spr_player_pistoleffect;
  flare.scale_x = facing();
  flare.frame_speed = 0.4;
  sound_event_one_shot_3d("event:/sfx/enemies/rancherpistol", x, y);
  fire<obj_slugbullet>(x + 15 * facing(), y + 5, facing());
}
