/*
 * Plays a ride before the opening film, in the order drives, waits, flies, is_over. From is_over
 * on, step and draw hand over to obj_introscooter.
 */
#include "attic/story/scooter_ride.h"

#include "player/core/player.h"
#include "presentation/palette.h"
#include "sprites.h"

DEFINE_KIND(obj_scooterride)

static constexpr double road = 402;  // its height in the room
static constexpr double boulder_speed = 20;

void obj_scooterride::create() {
  obj_introscooter::create();
  sprite = in_his_looks(spr_pepcooter);
  frame_speed = 0.35;
  x = -200;
  y = road;
  boulder_x = room_width() + 1000;
  fade = 0;  // the film itself begins in the dark
}

void obj_scooterride::step() {
  switch (ride) {
    case drives: return drive();
    case waits: return wait_for_boulder();
    case flies: return fly();
    case is_over: return obj_introscooter::step();
  }
}

void obj_scooterride::drive() {
  constexpr double stop = 358;
  // From -200, 69 full steps reach 352, and the 70th is cut to exactly 358. Without min, x would
  // pass the stop and the comparison below would fail.
  x = std::min(x + 8, stop);
  if (x == stop) ride = waits;
}

void obj_scooterride::wait_for_boulder() {
  // The boulder starts moving only now, when the scooter has stopped.
  boulder_x -= boulder_speed;
  if (boulder_x <= x) be_thrown_up();
}

void obj_scooterride::be_thrown_up() {
  ride = flies;
  boulder_index = 1;
  vsp = -18;
  if (const auto* player = first<obj_player1>()) sprite = player->likeness(spr_player_machfreefall);
}

void obj_scooterride::fly() {
  boulder_x -= boulder_speed;
  x += 16;
  // From -18, gaining 0.5 a step, he rises for at most 36 steps and 333 pixels. On the way down,
  // min stops him at the road.
  y = std::min(y + vsp, road);
  vsp = std::min(vsp + 0.5, 20.0);
  if (x > room_width() + 100) ride = is_over;  // out of sight
}

void obj_scooterride::draw() {
  if (ride == is_over) return obj_introscooter::draw();
  const auto* player = first<obj_player1>();
  if (!player) return;
  draw::sprite(sprite, frame, x, y, {.effect = clothes_of(*player)});
  draw::sprite(spr_scooterrock, boulder_index, boulder_x, road);
}
