#pragma once
// The modifications, which are a page of the options. "mods.ini" keeps them.

#include "engine/world.h"
#include "frame/marks.h"

// Reads the file when the game starts, and applies some of the modifications in every room.
struct obj_mods : Instance, NeverPaused {
  KIND(obj_mods, Instance)
  void create() override;
  void room_start() override;
  void step() override;
};

void savemods();  // writes "mods.ini"
