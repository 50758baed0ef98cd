#pragma once

#include "frame/solids.h"

// A wall that no move breaks and only its toy opens, by `destroy`. It stays open for the run.
struct Barrier : obj_solid {
  KIND(Barrier, obj_solid)
  Barrier() { visible = true; depth = 1; }
  void room_start() override;
  void destroyed() override;
  void draw() override;

 protected:
  virtual void give_way() {}  // the effects of its opening
};
