#pragma once

#include "frame/thing.h"
#include "input/keys.h"

// What a save sees as long as it has not finished the tutorial: the tower on its hill, a flash, and the
// entrance hall. From the second time on a key ends it.
struct obj_introscooter : Thing, Keys {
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
  bool known_ = false;  // he has seen it to its end
  Ref<struct obj_introprop> chef_, signpost_;  // before the tower
  void answer();
  void ride();
  void show_tower();
  bool held();
  void go_in();
};
