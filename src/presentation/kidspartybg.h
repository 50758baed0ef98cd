#pragma once

#include "engine/world.h"

// The room pulses while a monster hunts.
struct obj_kidspartybg : Instance {
  KIND(obj_kidspartybg, Instance)
};
