#pragma once

#include "frame/solids.h"

// A machine that takes four coins from a player who jumps against it from below, and gives nothing.
struct obj_weaponmachine : obj_solid {
  KIND(obj_weaponmachine, obj_solid)
  obj_weaponmachine();
  void room_start() override;
  void step() override;
  void animation_end() override;
};

// The number of the player's coins, shown over him in a room with an obj_weaponmachine.
struct obj_pizzacoinindicator : Instance {
  KIND(obj_pizzacoinindicator, Instance)
  obj_pizzacoinindicator() { depth = -100; }
  void draw() override;
};
