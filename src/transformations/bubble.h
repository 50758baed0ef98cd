#pragma once
// In a bubble he falls upwards, and bounces off all that he meets.

#include "level/cycle/run/run.h"
#include "player/core/player.h"

// With the look spr_antigravdeactivate it gives nothing.
struct obj_antigrav : Instance {
  KIND(obj_antigrav, Instance)
  FIELDS(DisableGravBubbleLap)
  TOUCHES(obj_player)
  bool DisableGravBubbleLap = false;  // the first rules of the long laps switch it off from the third on
  int cooldown = 0;
  obj_antigrav();
  void room_start() override;
  void step() override;
  void touch(obj_player& player);
};

struct obj_antigravbubble : Instance, PartOfLevel {
  KIND(obj_antigravbubble, Instance)
  Ref<obj_player> playerid;
  double xs = 0;  // how far it has been blown up
  obj_antigravbubble();
  void room_start() override { end_step(); }
  void end_step() override;
  void destroyed() override;
};

// A small one that stays behind.
struct obj_antigravbubbleeffect : Instance {
  KIND(obj_antigravbubbleeffect, Instance)
  double disx = 0, time_x = 0, offset_x = 0;  // how far it sways, in how many seconds, and from where
  void create() override;
  void step() override;
};
