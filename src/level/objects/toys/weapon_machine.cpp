/*
 * Takes four coins from a player who rises against the machine, runs its animation and then
 * removes it. `step` starts the animation, `animation_end` stores the id in `global.saveroom`, and
 * `room_start` removes a machine whose id is stored there. The coin counter is drawn only while a
 * machine exists.
 */
#include "level/objects/toys/weapon_machine.h"

#include "engine/draw.h"
#include "frame/utilities.h"
#include "global.h"
#include "player/core/player.h"
#include "sprites.h"

DEFINE_KIND(obj_weaponmachine)
DEFINE_KIND(obj_pizzacoinindicator)

obj_weaponmachine::obj_weaponmachine() {
  sprite = spr_weaponmachine;
  visible = true;
}

void obj_weaponmachine::room_start() {
  if (global.saveroom.holds(id())) return remove(*this);
  instance_create_unique<obj_pizzacoinindicator>(x, y);
}

// Looks one move ahead: once the player's head has hit the machine, he no longer rises.
static bool will_hit_from_below(const obj_player& player, const Instance& machine) {
  const bool rises_below = player.vsp < 0 && player.box().top > machine.box().bottom;
  // From y 200 with a vsp of -8, the overlap is tried at y 191.
  const double next_y = player.y + player.vsp;
  return rises_below && player.overlaps(machine, player.x, next_y - 1);  // a pixel more: it is enough to touch it
}

void obj_weaponmachine::step() {
  constexpr int price = 4;
  // A `frame_speed` above 0 also marks the machine as paid, so a second hit during the animation
  // takes no more coins.
  const bool runs = frame_speed > 0, can_pay = global.pizzacoin >= price;
  const auto* player = first<obj_player1>();
  if (runs || !can_pay || !player || !will_hit_from_below(*player, *this)) return;
  global.pizzacoin -= price;
  frame_speed = 0.35;
}

void obj_weaponmachine::animation_end() {
  global.saveroom.add(id());
  remove(*this);
}

void obj_pizzacoinindicator::draw() {
  const auto* player = first<obj_player1>();
  if (!player || !exists<obj_weaponmachine>()) return;
  draw::sprite(spr_pizzacoin, frame_clock.frame() / 4 % spr_pizzacoin->frames, player->x - 18, player->y - 90);
  draw::pen.font = global.smallnumber_fnt.get();
  draw::pen.align_y = draw::Align::middle;
  draw::text(player->x + 4, player->y - 90, std::to_string(global.pizzacoin));
}
