#pragma once

#include "engine/world.h"

struct obj_achievementtracker : Instance {
  KIND(obj_achievementtracker, Instance)
  obj_achievementtracker() { persistent = true; }
};

struct obj_confettieffect : Instance {
  KIND(obj_confettieffect, Instance)
};
