#pragma once

#include "enemies/framework/baddie.h"
#include "player/core/player.h"

// A television. A run at mach 3 or a blow breaks it, and two slices of pizza fall out.
struct obj_breakabletv : Thing {
  KIND(obj_breakabletv, Thing)
  TOUCHED_BY(obj_baddiecollisionbox)
  obj_breakabletv();
  void room_start() override;
  void step() override;
  void touch(obj_baddiecollisionbox& box);
  void be_grabbed() { grabbed = !thrown; }  // by a blow of earlier plans
  void destroyed() override;

 private:
  bool grabbed = false;  // in the first player's hands, until he throws it
  bool thrown = false;
  void be_carried(const obj_player& holder);
};
