#pragma once

#include "frame/thing.h"

// A picture in a film: it drifts by its speeds, through everything.
struct obj_introprop : Thing {
  KIND(obj_introprop, Thing)
  Sprite spr_palette;  // colours that match the player's clothes; unset: the picture's own
  void step() override;
  void draw() override;
};
obj_introprop& make_introprop(Sprite sprite, double x, double y, double depth);

// Repeats its picture all over the room.
struct obj_tiledintroprop : obj_introprop {
  KIND(obj_tiledintroprop, obj_introprop)
  void draw() override;
};

// A runner who stays in his place, while his trail and his dust drift away behind him.
struct obj_playerprop : obj_introprop {
  KIND(obj_playerprop, obj_introprop)
  enum Alarms { trail, dust };      // its maker starts the trail; the dust starts by itself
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

// A copy of the runner that he leaves behind. It blinks.
struct obj_playerprop_macheffect : Instance {
  KIND(obj_playerprop_macheffect, Instance)
  enum Alarms { ends, hides, shows };
  double hsp = 0;  // pixels a frame, to the left
  void create() override;
  void step() override { x -= hsp; }
  void alarm(int which) override;
};

// A cloud of the runner's dust
struct obj_playereffectprop : Instance {
  KIND(obj_playereffectprop, Instance)
  double hsp = 0;  // pixels a frame, to the left
  void step() override { x -= hsp; }
  void animation_end() override { remove(*this); }
};
