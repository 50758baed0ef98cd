#pragma once

#include "enemies/framework/baddie.h"

// Hides in the ground with a bag of points until a heavy landing beside it brings it out. Then it flees.
struct obj_treasureguy : obj_baddie {
  KIND(obj_treasureguy, obj_baddie)
  FIELDS(state, underground)
  bool underground = true;  // not found yet

  void run_state() override;
  void decide() override;
  void leave_remains() override;

 private:
  double runmovespeed_ = 0;
  bool jumped_ = false;  // at the wall before it
  void hide();
  void flee();
};

// Pays out what was in the bag, one by one.
struct obj_treasureguybox : Thing {
  KIND(obj_treasureguybox, Thing)
  int left = 20;
  void create() override;
  void alarm(int which) override;
  void step() override { scr_collide(); }
};
