#pragma once

#include "player/core/player.h"
#include "player/moveset/taunt.h"

// The parent of what bosses shoot and throw. It hurts players who touch it, and flies on. A player can parry it.
struct ArenaHazard : Thing {
  KIND(ArenaHazard, Thing)
  TOUCHES(obj_player)
  TOUCHED_BY(obj_parryhitbox)
  void alarm(int which) override;
  virtual void touch(obj_player& player) { player.scr_hurtplayer(*this); }
  virtual void touch(obj_parryhitbox& parry) { parry.parry(*this); }

 protected:
  enum Alarms { next_copy };
  int from_copy_to_copy = 10;  // frames between two red copies of it
  void plan_next_copy() { alarms[next_copy] = from_copy_to_copy; }
};
