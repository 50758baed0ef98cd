#pragma once
// "mods.ini": what the modifications page of the options sets.

#include "engine/world.h"

// Lives in every room and keeps some of it in force.
struct obj_mods : Instance {
  KIND(obj_mods, Instance)
  void create() override;
  void room_start() override;
  void step() override;
};

void savemods();
