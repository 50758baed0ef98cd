#pragma once

#include "player/core/player.h"
#include "player/moveset/taunt.h"

// The parent of what bosses shoot and throw: a thing that hurts players who touch it, and moves on.
struct ArenaHazard : Thing {
  KIND(ArenaHazard, Thing)
  TOUCHES(obj_player)
  TOUCHED_BY(obj_parryhitbox)
  void alarm(int which) override;
  virtual void touch(obj_player& player) { player.scr_hurtplayer(*this); }
  virtual void touch(obj_parryhitbox& parry) { parry.parry(*this); }

 protected:
  enum Alarms { copies };
  void leave_copies() { alarms[copies] = 10; }  // a red one every 10 frames
  void leave_copy();                            // the first one at once
};
