#pragma once
// The words that the copy and its clones send with a taunt.

#include "player/core/player.h"

// Sends a ring of words, or a single one (`singleshot`). They bounce around until they burst all at once.
struct obj_fakepeptauntspawner : Instance {
  KIND(obj_fakepeptauntspawner, Instance)
  enum { left, down_left, down, down_right, directions = 8 };
  int dir = left;  // of the next word, in eighths of a circle, counter-clockwise
  bool singleshot = false;
  obj_fakepeptauntspawner() { visible = false; }
  void create() override { alarms[shoots] = 1; }
  void alarm(int which) override;

 private:
  enum Alarms { shoots, bursts };
};

// One of these words
struct obj_fakepepprojectile : Thing {
  KIND(obj_fakepepprojectile, Thing)
  TOUCHES(obj_player)
  enum Alarms { next_copy };
  AnyRef spawnerID;  // the sender of its ring, with which it bursts
  obj_fakepepprojectile();
  void create() override { alarms[next_copy] = 1; }
  void alarm(int which) override;
  void step() override;
  void touch(obj_player& player) { player.scr_hurtplayer(*this); }
};
