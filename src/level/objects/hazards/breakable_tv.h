#pragma once

#include "enemies/framework/baddie.h"
#include "player/core/player.h"

// A television. A run at mach 3 or a blow breaks it, and two slices of pizza fall out.
struct obj_breakabletv : Thing {
  KIND(obj_breakabletv, Thing)
  TOUCHED_BY(obj_baddiecollisionbox)
  bool grabbed = false;  // in the first player's hands; only the attic sets it
  bool thrown = false;

  obj_breakabletv();
  void room_start() override;
  void step() override;
  void touch(obj_baddiecollisionbox& box);
  void destroyed() override;

 private:
  void be_carried(const obj_player& who);
};
