#pragma once
// The rider's rat in the round with the revolver.

#include "bosses/final/pockets.h"
#include "level/objects/hazards/junk.h"

// The rat as a ball, which the keeper of the clock throws. It bounces to the far wall of the arena, and flies back.
struct obj_zadivadazbrickball : PocketHazard {
  KIND(obj_zadivadazbrickball, PocketHazard)
  obj_zadivadazbrickball();
  void be_thrown_at(const Instance& whom, double speed);  // `speed`: pixels a frame
  void alarm(int which) override;
  void step() override;
  void touch(obj_player& player) override;
  void touch(obj_parryhitbox& parry) override {
    if (state == bounces) parry.parry(*this);
  }

 private:
  enum Alarms { turns_home = next_copy + 1 };
  enum { bounces, drops, flies_home } state = bounces;
  double movespeed = 10;    // pixels a frame across the arena
  double return_speed = 1;  // pixels a frame on the way home
  void bounce_on();
  void strike_wall();
  void fly_home();
};

// The rat as a thing that the player can throw at the keeper. A room may place it: the keeper never brings it.
struct obj_zerodizazbrick : obj_junk {
  KIND(obj_zerodizazbrick, obj_junk)
  obj_zerodizazbrick();
  void step() override;
};
