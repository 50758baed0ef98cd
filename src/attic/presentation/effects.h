#pragma once
// What earlier editions showed at an enemy. Effects that fill the picture are in screen_effects.cpp.

#include "enemies/framework/baddie.h"

// A drop of sweat on the brow of an enemy, as long as it is scared.
struct obj_sweat : Instance {
  KIND(obj_sweat, Instance)
  Ref<obj_baddie> followid;
  void create() override;
  void step() override;
};

// A copy that a moving enemy leaves behind for a moment. All copies flicker together.
struct obj_afterimage : Instance {
  KIND(obj_afterimage, Instance)
  void create() override;
  void alarm(int which) override;

 private:
  enum Alarms { ends, hides_all, shows_all };
};
