#pragma once

#include "frame/solids.h"

// A wall that no move of the player breaks. Golf, a race or a delivery opens it for the rest of the run, by `destroy`.
struct Barrier : obj_solid {
  KIND(Barrier, obj_solid)
  Barrier() { visible = true; depth = 1; }
  void room_start() override;
  void destroyed() override;
  void draw() override;

 protected:
  virtual void give_way() {}  // the effects of its opening
};
