#pragma once
// A pepper gives the player one fiery flight. The jetpack flies in the same way (fiery_flight.cpp).

#include "player/core/player.h"

// A pepper that grows back after a while.
struct obj_pizzapepper : Instance {
  KIND(obj_pizzapepper, Instance)
  TOUCHES(obj_player)
  enum Alarms { steams = 0 };  // the next puffs of heat
  obj_pizzapepper();
  void create() override { alarms[steams] = 1; }
  void room_start() override;
  void alarm(int which) override;
  void step() override;
  void touch(obj_player& player);

 private:
  int timetovisible = 0;  // frames until it is back
};

void drop_empty_pepper(const obj_player& player);  // the pepper falls off a player who flies with one
