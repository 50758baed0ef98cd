#pragma once

#include "engine/world.h"

// The pause: freezes the world and thaws it.
struct obj_pause : Instance {
  KIND(obj_pause, Instance)
  bool pause = false;
  void create() override { persistent = true; }
};
