#pragma once
// Hooks. Up catches one like a ladder; it then travels with who hangs from it until it nears a wall, and is
// back at its place 51 frames later.

#include "level/objects/movers/ladders.h"

// Rises.
struct obj_hookup : obj_ladder {
  KIND(obj_hookup, obj_ladder)
  TOUCHES(obj_player)
  bool hooked = false;  // it is on its way
  bool blinking = false;
  double movespeed = 10;
  int appear = -1;  // frames for which it is away

  obj_hookup();
  void touch(obj_player& player);
  void step() override;
  void clean_up() override;
  void draw() override;

 private:
  Ref<obj_player> rider_;
  SoundEvent snd;
  virtual Point way() const { return {0, -1}; }
  void travel();
  void carry();
  void drop_rider();
  void vanish();
};

// Slides the way it faces.
struct obj_ladderhorizontal : obj_hookup {
  KIND(obj_ladderhorizontal, obj_hookup)
  obj_ladderhorizontal();

 private:
  Point way() const override { return {scale_x < 0 ? -1.0 : 1.0, 0}; }
};
