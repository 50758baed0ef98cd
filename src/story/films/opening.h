#pragma once

#include "engine/world.h"

// The film that plays as long as the save has not finished the tutorial: the tower on its hill, a flash, and the
// entrance hall. No key skips it. The scooter of its name comes only in attic/story/scooter_ride.h.
struct obj_introscooter : Instance {
  KIND(obj_introscooter, Instance)
  enum State { dark, tower, flash, dark_again } state = dark;

  void create() override;
  void step() override;
  void draw() override;

 protected:
  double fade = 1;  // how black the picture is

 private:
  double whitefade = 0;  // how white it is
  int introbuffer = 0;   // frames left of the state

  void darken();
  void build_tower();
  void show_tower();
  void turn_white();
  void leave();
  void go_in();
};
