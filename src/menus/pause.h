#pragma once

#include "engine/world.h"

// The pause: freezes the world and thaws it.
struct obj_pause : Instance {
  KIND(obj_pause, Instance)
  bool pause = false;
  void create() override { persistent = true; }
};

// Stops everybody but `self` and those who work on behind a pause, a loading screen or a lost pad:
// saves, screen, clock, sound, pads and touch controls. `thaw` the result to go on.
Frozen scr_pause_deactivate_objects(Instance& self);
void scr_pause_stop_sounds();  // those that would drone on after a level has ended
