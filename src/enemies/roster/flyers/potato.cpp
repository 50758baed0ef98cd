/*
 * Drifts slowly after a player who is near, and keeps account of its death. `destroyed` enters its
 * id in `baddieroom`, and `room_start` removes a potato whose id is there, so a dead one does not
 * return.
 */
#include "enemies/roster/flyers/potato.h"

#include "enemies/framework/remains.h"
#include "enemies/roster/flyers/homing.h"
#include "frame/utilities.h"
#include "global.h"
#include "player/core/hardmode.h"
#include "sprites.h"

DEFINE_KIND(obj_electricpotato)

void obj_electricpotato::create() {
  sprite = spr_electricpotato;
  frame_speed = 0.35;
}

void obj_electricpotato::room_start() {
  if (global.baddieroom.holds(id())) remove(*this);
}

void obj_electricpotato::step() {
  const auto* player = first<obj_player1>();
  if (!move || !player) return;
  constexpr double follows_within = 264;  // pixels
  const bool is_near = box_distance(*this, *player) < follows_within;
  // Takes four frames to reach full speed, 0.25, 0.5, 0.75 and 1, and as many to stop.
  velocity = Approach(velocity, is_near ? 1 : 0, 0.25);
  fly_towards(*this, player->x, player->y, velocity);
}

void obj_electricpotato::destroyed() {
  // `add` tells whether the id is new, so the reward is paid once for each id.
  const bool is_first_death = global.baddieroom.add(id());
  if (!is_first_death) return;
  if (escape) global.escaperoom.add(id());
  if (exists<obj_hardmode>()) ++global.heatmeter_count;
  pay_for_kill();
  make<obj_sausageman_dead>(x, y).sprite = spr_electricpotato;
  sound_event_one_shot_3d("event:/sfx/enemies/kill", x, y);
  show_kill(*this);
}
