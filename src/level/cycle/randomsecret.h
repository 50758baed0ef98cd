#pragma once

#include "engine/world.h"

// Runs a chain of secrets against the clock.
struct obj_randomsecret : Instance {
  KIND(obj_randomsecret, Instance)
};
