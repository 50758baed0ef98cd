#pragma once

#include "frame/thing.h"

// What a save sees as long as it has not finished the tutorial: the tower on its hill, a flash, and the
// entrance hall. No key shortens it.
struct obj_introscooter : Thing {
  KIND(obj_introscooter, Thing)
  // It begins with `dark`. The ride before that is for whoever sets `state` himself.
  enum State { rides = 1, flies, dark, tower, flash, leaves } state = dark;
  double fade = 1, whitefade = 0;  // how black and how white the picture is
  int introbuffer = 0;             // frames for which it is held

  double movespeed = 8;
  double boulder_x = 0;
  int boulder_index = 0;

  void create() override;
  void step() override;
  void draw() override;

 private:
  void ride();
  void show_tower();
  bool held();
  void go_in();
};
