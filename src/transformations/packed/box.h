#pragma once
// Packed into a box he is low and light: he flaps ever more weakly, and spins through what is in the way.

#include "player/core/player.h"

// Drops on who passes below it. With the look spr_boxcrusher_sleeping it only lies about.
struct obj_boxcrusher : Thing {
  KIND(obj_boxcrusher, Thing)
  TOUCHES(obj_player)
  obj_boxcrusher();
  void room_start() override;
  void step() override;
  void touch(obj_player& player);
  void animation_end() override;
  void draw() override;

 private:
  bool has_customer() const;
};
