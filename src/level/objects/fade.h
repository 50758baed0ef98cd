#pragma once

#include <string>
#include <vector>

#include "engine/world.h"

// Every way from room to room goes through one of these. Write `targetRoom` and `targetDoor` into all
// players, make it unless there is one, and set in the same frame what the trip needs.
// STAND-IN: the fade that darkens, loads textures, and hands the players their arrival
struct obj_fadeout : Instance {
  KIND(obj_fadeout, Instance)
  double fadealpha = 0;
  bool fadein = false;        // the room has changed, it gets brighter
  bool roomreset = false;     // also when the player is in that room already
  bool restarttimer = false;  // the level's clock begins anew
  bool gamestart = false;     // the file's clock goes on from what was saved
  bool finalhallway = false;
  std::vector<std::string> group_arr, offload_arr;  // texture groups to load and to release

  void create() override { persistent = true; }
  void step() override;
};
