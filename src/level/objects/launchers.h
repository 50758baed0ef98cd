#pragma once
// What throws the player into a run, a tumble or the air.

#include "engine/world.h"

struct obj_dashpad : Instance {
  KIND(obj_dashpad, Instance)
};
struct obj_pinballlauncher : Instance {
  KIND(obj_pinballlauncher, Instance)
};
