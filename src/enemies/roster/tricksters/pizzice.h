#pragma once

#include "enemies/framework/hurtboxes.h"

// A creature of ice. It stands still until a player comes near. Then it spins up, throws its icicles three times, and
// is dizzy.
struct obj_pizzice : obj_baddie {
  KIND(obj_pizzice, obj_baddie)
  int shot = 0;  // volleys that are left
  void run_state() override;
  void decide() override;

 private:
  int cooldown = 0;  // frames until the next volley
  void spin();
  void volley();
  void grow_dizzy();
};

// An icicle. It flies diagonally, to where its scales point, through everything, and melts.
struct obj_pizzice_projectile : obj_baddiehurtbox {
  KIND(obj_pizzice_projectile, obj_baddiehurtbox)
  void create() override;
  void step() override;
  bool turn_back(const Instance& parry) override;
};
