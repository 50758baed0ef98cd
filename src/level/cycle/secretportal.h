#pragma once

#include "engine/room.h"
#include "engine/world.h"

struct obj_secretportal : Instance {
  KIND(obj_secretportal, Instance)
  Room targetRoom;
  bool soundtest = false;  // leads to the jukebox, and back to where the player came from
};
