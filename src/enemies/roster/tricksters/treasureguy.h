#pragma once

#include "enemies/framework/baddie.h"

// Hides in the ground with a bag of points until a heavy landing beside it brings it out. Then it flees.
struct obj_treasureguy : obj_baddie {
  KIND(obj_treasureguy, obj_baddie)
  FIELDS(state, underground)
  bool underground = true;  // in state `underground`: still buried. False while it jumps out of its hole

  void run_state() override;
  void decide() override;
  void leave_remains() override;

 private:
  double runmovespeed = 0;  // pixels a frame
  bool jumped = false;      // has jumped at the wall ahead
  void wait_in_ground();
  void come_out(const obj_player& player);
  void land();
  void watch();
  void cower();
  void flee();
  void run_back();
  void get_over_walls();
};

// The treasure guy's bag, which pays out its points bit by bit.
struct obj_treasureguybox : Thing {
  KIND(obj_treasureguybox, Thing)
  void create() override;
  void alarm(int which) override;
  void step() override { scr_collide(); }

 private:
  enum Alarms { next_payment };
  int payments_left = 20;
};
