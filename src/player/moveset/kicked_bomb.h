#pragma once

#include "enemies/framework/baddie.h"

// A bomb that the prankster kicks off in place of a shot. It slides on through blocks, and explodes at a wall or an
// enemy. Set `scale_x` to its direction.
struct obj_playerbomb : Thing {
  KIND(obj_playerbomb, Thing)
  TOUCHES(obj_baddie)
  void create() override;
  void step() override;
  void touch(obj_baddie& enemy);
  void destroyed() override;
};
