#pragma once
// A player in a bubble rises, and bounces off ceilings and walls.

#include "level/cycle/run/run.h"
#include "player/core/player.h"

// The station that gives bubbles. With the sprite spr_antigravdeactivate it is switched off.
struct obj_antigrav : Instance {
  KIND(obj_antigrav, Instance)
  FIELDS(DisableGravBubbleLap)
  TOUCHES(obj_player)
  bool DisableGravBubbleLap = false;  // is switched off from the third lap on, under the extended lap rules
  int cooldown = 0;  // frames until it can give the next bubble
  obj_antigrav();
  void room_start() override;
  void step() override;
  void touch(obj_player& player);
};

struct obj_antigravbubble : Instance, PartOfLevel {
  KIND(obj_antigravbubble, Instance)
  Ref<obj_player> playerid;
  double xs = 0;  // its scale, which grows to 1
  obj_antigravbubble();
  void room_start() override { end_step(); }
  void end_step() override;
  void destroyed() override;
};

// A small bubble that the player leaves behind.
struct obj_antigravbubbleeffect : Instance {
  KIND(obj_antigravbubbleeffect, Instance)
  double disx = 0;                  // pixels by which it sways
  double time_x = 0, offset_x = 0;  // the period and the start of the swaying, in seconds
  void create() override;
  void step() override;
};
