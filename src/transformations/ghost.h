#pragma once
// A player who is a ghost flies in any direction, and nothing hurts him. Dash pads make him faster, and a tombstone
// gives him his body back.

#include "level/objects/hazards/junk.h"
#include "player/core/player.h"
#include "transformations/circling.h"

// Circles round its place, and turns a player who touches it into a ghost.
struct obj_ghosthazard : Instance, Circling {
  KIND(obj_ghosthazard, Instance)
  FIELDS(len, angle_dir, angle_spd)
  TOUCHES(obj_player)
  obj_ghosthazard();
  void step() override { circle(*this); }
  void touch(obj_player& player);
};

// Starts the ghost's dash, or makes it faster. Each pad works once a dash, and is hidden until that is over.
struct obj_ghostdashpad : Instance {
  KIND(obj_ghostdashpad, Instance)
  TOUCHES(obj_player)
  obj_ghostdashpad();
  void step() override;
  void touch(obj_player& player);

 private:
  int cooldown = 0;  // frames for which it stays hidden in any case
};

// A tombstone. The player can also throw it, unless it is `unpickable`.
struct obj_tombstone : obj_junk {
  KIND(obj_tombstone, obj_junk)
  obj_tombstone();
  void room_start() override;
  void draw() override;
};

// The sheet that falls off a player who stops being a ghost.
struct obj_ghostdrapes : Thing {
  KIND(obj_ghostdrapes, Thing)
  void create() override;
  void step() override;

 private:
  double offset = 5;     // pixels from the middle to the turning point
  double dir = 1;        // the side of the next turning point
  double movespeed = 0;  // pixels a frame towards it; negative while the sheet still swings away from it
  void swing();
};
