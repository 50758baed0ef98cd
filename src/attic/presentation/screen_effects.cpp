// Effects of earlier editions that fill the picture. A room may place them.

#include "engine/draw.h"
#include "frame/utilities.h"
#include "sprites.h"

// A white flash, which fades.
struct obj_flash : Instance {
  KIND(obj_flash, Instance)
  double fadealpha = 1;
  void step() override {
    fadealpha -= 0.1;
    if (sunk_to(fadealpha, 0)) destroy(*this);
  }
  void draw() override { draw::cover_view(white, fadealpha); }
};
DEFINE_KIND(obj_flash)

// A circle that grows until it fills the picture.
struct obj_doortransition : Instance {
  KIND(obj_doortransition, Instance)
  void create() override { sprite = spr_doortransition; }
  void step() override {
    scale_x = scale_y = Approach(scale_x, last_scale, growth);
    if (scale_x == last_scale && !stays) destroy(*this);
  }

 protected:
  double growth = 1;  // change of the scale, a frame
  double last_scale = 60;
  bool stays = false;  // at its last scale. Otherwise the circle disappears there
};
DEFINE_KIND(obj_doortransition)

// A circle that grows more slowly, and stays.
struct obj_doortransitionend : obj_doortransition {
  KIND(obj_doortransitionend, obj_doortransition)
  obj_doortransitionend() {
    growth = 0.5;
    last_scale = 51;
    stays = true;
  }
};
DEFINE_KIND(obj_doortransitionend)

// A circle that shrinks.
struct obj_doortransition2 : obj_doortransition {
  KIND(obj_doortransition2, obj_doortransition)
  obj_doortransition2() {
    last_scale = 0;
    scale_x = scale_y = 60;
  }
};
DEFINE_KIND(obj_doortransition2)
