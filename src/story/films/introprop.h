#pragma once

#include "frame/thing.h"

// A picture in a film: it drifts by its speeds, through everything.
struct obj_introprop : Thing {
  KIND(obj_introprop, Thing)
  Sprite spr_palette;  // colours that match the player's clothes; unset: the picture's own
  void step() override;
  void draw() override;
};
obj_introprop& make_introprop(Sprite sprite, Point at, double depth);

// Repeats its picture all over the room.
struct obj_tiledintroprop : obj_introprop {
  KIND(obj_tiledintroprop, obj_introprop)
  void draw() override;
};

// A runner who stays in his place, while his trail and his dust drift away behind him.
struct obj_playerprop : obj_introprop {
  KIND(obj_playerprop, obj_introprop)
  enum Alarms { trail, dust };      // the prop's maker starts the trail; the dust starts by itself
  double fake_hsp = 0;              // pixels a frame by which the ground seems to pass under him
  Ref<obj_introprop> speedlinesID;  // the speed lines around him

  void create() override;
  void step() override;
  void alarm(int which) override;
  void draw() override;

 private:
  void leave_copy();
  void raise_dust();
};
