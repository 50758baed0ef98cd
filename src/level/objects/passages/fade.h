#pragma once

#include <string>
#include <vector>

#include "engine/world.h"
#include "level/cycle/run/run.h"

struct obj_player;

// Every way from room to room goes through one of these. Write `targetRoom` and `targetDoor` into all
// players, make it unless there is one, and set in the same frame what the trip needs.
//
// It darkens the picture, changes the room where that is black, brightens, and lets player 1 arrive. Who
// has textures to bring in gets a loading screen between the two.
struct obj_fadeout : Instance, PartOfRun {
  KIND(obj_fadeout, Instance)
  double fadealpha = 0;       // may pass 1: it stays black for a moment
  bool fadein = false;        // the room has changed, it gets brighter
  bool roomreset = false;     // also when the player is in that room already
  bool restarttimer = false;  // the level's clock begins anew
  bool gamestart = false;     // the file's clock goes on from what was saved
  bool finalhallway = false;  // everybody arrives as by a side hallway
  std::vector<std::string> group_arr, offload_arr;  // texture groups to load and to release

  void create() override;
  void step() override;
  void alarm(int which) override;
  void end_step() override;
  void room_start() override;
  void draw() override;

 private:
  void turn();
  void change_room();
  void hand_over(obj_player& player);
};
