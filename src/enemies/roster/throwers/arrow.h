#pragma once

#include "enemies/framework/hurtboxes.h"

// The arrow of a goblin. It flies to where the player is when it sets off, through walls.
struct obj_noisegoblin_arrow : obj_baddiehurtbox {
  KIND(obj_noisegoblin_arrow, obj_baddiehurtbox)
  void create() override;
  void alarm(int which) override;
  void step() override;
  bool turn_back(const Instance& parry) override;

 private:
  enum Alarms { vanishes };
  void aim_at(const obj_player& player);
};
