#pragma once

#include "player/core/player.h"

// A puff of smoke, from a cough or a car
struct obj_smokingprojectile : Instance {
  KIND(obj_smokingprojectile, Instance)
  TOUCHES(obj_player)
  bool chokes = false;  // hurts players until it has thinned out, as a cough does
  obj_smokingprojectile();
  void step() override { x += sign(scale_x); }
  void touch(obj_player& player);
  void animation_end() override { remove(*this); }
};

void smoke_after_shot(const Instance& cannon);  // clouds in front of its muzzle
