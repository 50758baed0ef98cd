#pragma once

#include "engine/room.h"

struct obj_spike : Instance {
  KIND(obj_spike, Instance)
  FIELDS(fake)
  bool fake = false;  // breaks once it has hurt
};
