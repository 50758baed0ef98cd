#pragma once
// The blow of the hen, which the player swings.

#include "enemies/framework/baddie.h"

// The area that the hen strikes, for 15 frames. The player bounces up from what she strikes below him.
struct obj_morthitbox : Instance {
  KIND(obj_morthitbox, Instance)
  TOUCHES(Instance)
  Ref<obj_player> playerid;
  void create() override;
  void aim(obj_player& player, int degrees);  // swings_ahead, swings_up or swings_down (transformations/hen.h)
  void alarm(int) override { remove(*this); }
  void step() override;
  void touch(Instance& other);

 private:
  void Duva_DownMovement() const;  // lets the player bounce up, if the hen struck below him
  void knock_out(obj_baddie& enemy);
  void catch_hook(const Instance& hook);
};
