#pragma once

#include "engine/world.h"

// The film that plays as long as the save has not finished the tutorial: the tower on its hill, a flash, and the
// entrance hall. No key skips it.
struct obj_introscooter : Instance {
  KIND(obj_introscooter, Instance)
  enum State { dark, tower, flash, leaves } state = dark;
  double fade = 1, whitefade = 0;  // how black and how white the picture is
  int introbuffer = 0;             // frames left of the state

  void create() override;
  void step() override;
  void draw() override;

 private:
  void darken();
  void build_tower();
  void show_tower();
  void turn_white();
  void leave();
  void go_in();
};
