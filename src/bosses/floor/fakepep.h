#pragma once
// The copy of the player, and its clones.

#include "bosses/floor/boss.h"

struct obj_fakepepboss : Boss {
  KIND(obj_fakepepboss, Boss)
  double attackspeed = 0;
  bool miniflash = false;  // blinks while it walks
  obj_fakepepboss() { wears_pattern = true; }
  void draw_over(double shown_y, const draw::Look& look) const override;
};

// Acts out one move and melts. obj_drawcontroller draws it.
struct obj_fakepepclone : Thing {
  KIND(obj_fakepepclone, Thing)
  int state = states::normal;
  double attackspeed = 0;
  bool flash = false;
  void draw() override {}
};

struct obj_fakepephead : Thing {
  KIND(obj_fakepephead, Thing)
};
