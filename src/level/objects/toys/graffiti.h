#pragma once

#include "level/cycle/finds/pickup.h"

// A wall that the player paints by taunting in front of it. Its second picture is the painted wall.
struct obj_graffiti : Pickup {
  KIND(obj_graffiti, Pickup)
  obj_graffiti();
  void room_start() override;
  void touched_by(obj_player& player) override;
};
