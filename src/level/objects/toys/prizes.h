#pragma once
// Small things that a player uses up, each in one level: milk, a machine for coins, terminals and asteroids.

#include "frame/solids.h"
#include "level/cycle/finds/pickup.h"

// Milk, which ends the flight of a player who has eaten pepper. It works every time, and pays the first time.
struct obj_freemilk : Instance {
  KIND(obj_freemilk, Instance)
  TOUCHES(obj_player)
  obj_freemilk();
  void touch(obj_player& player);
  void step() override;
  void animation_end() override;

 private:
  Ref<obj_player> playerid;  // the player who drinks
};

// A machine that takes four coins from a player who jumps against it from below, and gives nothing.
struct obj_weaponmachine : obj_solid {
  KIND(obj_weaponmachine, obj_solid)
  obj_weaponmachine();
  void room_start() override;
  void step() override;
  void animation_end() override;
};

// The number of the player's coins, shown over him near an obj_weaponmachine.
struct obj_pizzacoinindicator : Instance {
  KIND(obj_pizzacoinindicator, Instance)
  obj_pizzacoinindicator() { depth = -100; }
  void draw() override;
};

// Adds its time to the war's countdown when it is broken.
struct obj_nuketerminal : Instance {
  KIND(obj_nuketerminal, Instance)
  FIELDS(minutes, seconds)
  int minutes = 0, seconds = 30;

  obj_nuketerminal();
  static void add_touched_by();
  void room_start() override;
  void touch(Instance&) { destroy(*this); }
  void destroyed() override;
};

// An asteroid that breaks only when the player rides a rocket into it.
struct obj_asteroid : Pickup {
  KIND(obj_asteroid, Pickup)
  obj_asteroid();
  void touched_by(obj_player& player) override;
  void destroyed() override;
};
