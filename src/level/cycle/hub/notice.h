#pragma once

#include "engine/world.h"

struct obj_transfotip;

// A notice that slides in when the player can afford what the thin man or the tailor sells. Its `sprite` tells which.
struct obj_mrsticknotification : Instance {
  KIND(obj_mrsticknotification, Instance)
  obj_mrsticknotification();
  void create() override;
  void step() override;
  void destroyed() override;
  void draw() override {}
  void draw_screen() override;

 private:
  int age = 0;  // frames
  Ref<obj_transfotip> shown_tip;
};
