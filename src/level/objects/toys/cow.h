#pragma once

#include "frame/solids.h"
#include "sound/held.h"

struct obj_baddiecollisionbox;
struct obj_morthitbox;

// A cow that stands in the way until the hen strikes it. Then it runs through blocks and most enemies.
struct obj_cow : Thing {
  KIND(obj_cow, Thing)
  enum { grazes, runs } state = grazes;

  obj_cow();
  static void add_touches(Kind& kind);
  void step() override;
  void touch(obj_morthitbox&);
  void touch(obj_baddiecollisionbox& contact_box);

 private:
  double movespeed = 0;      // pixels a frame
  Ref<obj_solid> blockinst;  // the solid block in the cow's place while it grazes
  HeldSound hooves{"event:/sfx/misc/galloping"};
  int dust = 0;  // frames until it raises dust again
  void run();
  bool has_wall_ahead() const;
  void raise_dust();
};
