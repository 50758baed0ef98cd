#pragma once

#include "story/films/opening.h"

// The opening film with a ride before it: the player comes by scooter, and a boulder throws him up to the tower.
struct obj_scooterride : obj_introscooter {
  KIND(obj_scooterride, obj_introscooter)
  enum { drives, waits, flies, is_over } ride = drives;

  void create() override;
  void step() override;
  void draw() override;

 private:
  double vsp = 0;
  double boulder_x = 0;
  int boulder_index = 0;  // 0: whole, 1: cracked by the blow

  void drive();
  void wait_for_boulder();
  void be_thrown_up();
  void fly();
};
