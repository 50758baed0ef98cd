#pragma once
// Effects of earlier editions. Hardly any code makes them, but a room may place them.

#include "enemies/framework/baddie.h"
#include "presentation/effects/effects.h"

// A drop of sweat on the brow of a scared enemy.
struct obj_sweat : Instance {
  KIND(obj_sweat, Instance)
  Ref<obj_baddie> followid;
  void create() override;
  void step() override;
};

// A white flash over the whole picture.
struct obj_flash : Instance {
  KIND(obj_flash, Instance)
  double fadealpha = 1;
  void step() override;
  void draw() override;
};

// A circle that grows until it fills the picture.
struct obj_doortransition : Instance {
  KIND(obj_doortransition, Instance)
  double growth = 1;       // by which its scale rises each frame
  double last_scale = 60;  // it ends there
  bool stays = false;      // it is not removed then
  void create() override;
  void step() override;
};

// A circle that grows more slowly, and stays.
struct obj_doortransitionend : obj_doortransition {
  KIND(obj_doortransitionend, obj_doortransition)
  obj_doortransitionend();
};

// A circle that shrinks.
struct obj_doortransition2 : obj_doortransition {
  KIND(obj_doortransition2, obj_doortransition)
  obj_doortransition2();
};

// The afterimage of an older enemy. All afterimages blink together.
struct obj_afterimage : Instance {
  KIND(obj_afterimage, Instance)
  void create() override;
  void alarm(int which) override;

 private:
  enum Alarms { ends, hides_all, shows_all };
};
