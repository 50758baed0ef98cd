#pragma once
// The blow of the hen, which the player swings. What it does to each thing stands in transformations/hen_swing.cpp.

#include "enemies/framework/baddie.h"

inline constexpr int swings_ahead = 0, swings_up = 90, swings_down = 270;  // the directions of a swing, in degrees

// The area that the hen strikes, for a moment. The player bounces up from what she strikes below him.
struct obj_morthitbox : Instance {
  KIND(obj_morthitbox, Instance)
  TOUCHES(Instance)
  void create() override;
  void aim(obj_player& player, int direction);
  void alarm(int) override { remove(*this); }
  void step() override;
  void touch(Instance& other);

 private:
  Ref<obj_player> playerid;        // the player who swings the hen
  void Duva_DownMovement() const;  // lets the player bounce up, if the hen struck below him
  void knock_out(obj_baddie& enemy);
  void catch_hook(const Instance& hook);
};
