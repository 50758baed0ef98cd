#pragma once

#include "engine/world.h"

// Darkness over the last blow of a boss's phase.
struct obj_bossdark : Instance {
  KIND(obj_bossdark, Instance)
};
