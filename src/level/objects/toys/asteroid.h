#pragma once

#include "level/cycle/finds/pickup.h"

// An asteroid that breaks only when the player rides a rocket into it.
struct obj_asteroid : Pickup {
  KIND(obj_asteroid, Pickup)
  obj_asteroid();
  void touched_by(obj_player& player) override;
  void destroyed() override;
};
