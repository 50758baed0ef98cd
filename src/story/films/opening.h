#pragma once

#include "frame/thing.h"

// The film that plays as long as the save has not finished the tutorial: the tower on its hill, a flash, and the
// entrance hall. No key skips it.
struct obj_introscooter : Thing {
  KIND(obj_introscooter, Thing)
  // The film begins with `dark`. The ride before that plays only if `state` is set to `rides`.
  enum State { rides = 1, flies, dark, tower, flash, leaves } state = dark;
  double fade = 1, whitefade = 0;  // how black and how white the picture is
  int introbuffer = 0;             // frames left of the state

  double movespeed = 8;
  double boulder_x = 0;
  int boulder_index = 0;

  void create() override;
  void step() override;
  void draw() override;

 private:
  void ride();
  void show_tower();
  bool held();  // counts `introbuffer` down, and is true until it has run out
  void go_in();
};
