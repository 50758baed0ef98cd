#pragma once

#include "enemies/framework/baddie.h"

// No blow kills it, only a meat grinder. Stunned, it rolls away, and takes along all of its kind that it meets.
struct obj_weenie : obj_baddie {
  KIND(obj_weenie, obj_baddie)
  TOUCHES(Instance)
  bool stunstate = false;  // this stun has had its roll
  int stuntimer = 0, stunmax = 100;
  AnyRef hitboxID;

  void run_state() override;
  void touch(Instance& other);
  void start_rolling();

 private:
  void roll();
};

struct obj_weeniehitbox : Instance {
  KIND(obj_weeniehitbox, Instance)
  TOUCHES(obj_weenie)
  Ref<obj_weenie> baddieID;
  void create() override;
  void step() override;
  void touch(obj_weenie& other);
  void draw() override {}
};
