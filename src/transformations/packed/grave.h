#pragma once
// A player who steps on a grave surfs off on its corpse. He moves as if he slid in a dustbin (dustbin.cpp).

#include "frame/marks.h"
#include "player/core/player.h"

// `gravesurfingjumpbuffer` counts the frames down from `surf_begins`. From `can_leave_corpse` on, a jump ends the surf.
inline constexpr int surf_begins = 50, can_leave_corpse = 15;

// A grave. It sets the player off with a leap.
struct obj_gravesurfing : Instance {
  KIND(obj_gravesurfing, Instance)
  TOUCHES(obj_player)
  obj_gravesurfing();
  void step() override;
  void touch(obj_player& player);

 private:
  int buffer = 0;  // frames until it acts again
  void open();
};

// The corpse that a player surfs on.
struct obj_gravecorpse : Instance, PartOfLevel {
  KIND(obj_gravecorpse, Instance)
  Ref<obj_player> playerid;
  obj_gravecorpse();
  void room_start() override { end_step(); }  // a room is drawn before its first step
  void end_step() override;
  void destroyed() override;
};
