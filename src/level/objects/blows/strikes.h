#pragma once
// What the hen strikes with. Blocks and enemies look for it.

#include "enemies/framework/baddie.h"

// Where the hen is swung, for 15 frames. What a swing downwards meets throws him up again: hen_swing.cpp.
struct obj_morthitbox : Instance {
  KIND(obj_morthitbox, Instance)
  TOUCHES(Instance)
  Ref<obj_player> playerid;
  void create() override;
  void aim(obj_player& player, int degrees);  // 0 ahead, 90 up, 270 down
  void alarm(int) override { remove(*this); }
  void step() override;
  void touch(Instance& other);

 private:
  void Duva_DownMovement() const;
  void knock_out(obj_baddie& enemy);
  void catch_hook(const Instance& hook);
};
