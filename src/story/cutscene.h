#pragma once

#include "engine/world.h"

// Plays a scene, step by step.
struct obj_cutscene_handler : Instance {
  KIND(obj_cutscene_handler, Instance)
  obj_cutscene_handler() { persistent = true; }
};
