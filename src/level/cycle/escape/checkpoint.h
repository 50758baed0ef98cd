#pragma once
// Checkpoints from which a lost long lap begins anew. `LapCheckpoint` in level/globals.h is what they keep.

#include "engine/room.h"
#include "level/cycle/run/run.h"

void take_checkpoint(Room start);  // call it as a lap begins; not all lap rules give a checkpoint
void return_to_checkpoint();       // can be done any number of times
bool lap_restarts_unasked();       // a lost lap begins anew at once; otherwise the player is asked, or the run ends

// A fade to black, in which the lap begins anew.
struct obj_respawnfade : Instance, PartOfRun, BarsPause {
  KIND(obj_respawnfade, Instance)
  double fadealpha = 0;
  bool fadein = false;       // the picture brightens again
  bool then_pauses = false;  // opens the pause menu at the end, so that the player starts when he is ready
  obj_respawnfade() { persistent = true; depth = -10000; }
  void step() override;
  void draw() override {}
  void draw_screen() override;
  bool bars_pause() const override { return then_pauses; }  // else the menu could open twice
};
