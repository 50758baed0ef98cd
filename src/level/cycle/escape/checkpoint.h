#pragma once
// A lost long lap can begin anew. What is kept for that is `LapCheckpoint` in level/globals.h.

#include "engine/room.h"
#include "level/cycle/run/run.h"

void take_checkpoint(Room start);  // as a lap begins, if the rules in force give one
void return_to_checkpoint();       // as often as he loses

// A fade to black, in which the lap begins anew.
struct obj_respawnfade : Instance, PartOfRun {
  KIND(obj_respawnfade, Instance)
  double fadealpha = 0;
  bool fadein = false;       // it gets brighter
  bool then_pauses = false;  // who was asked starts when he is ready
  obj_respawnfade() { persistent = true, depth = -10000; }
  void step() override;
  void draw() override {}
  void draw_screen() override;
};
