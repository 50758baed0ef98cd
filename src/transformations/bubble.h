#pragma once
// A player in a bubble rises, and bounces off ceilings and walls.

#include "frame/marks.h"
#include "player/core/player.h"

// The station that gives bubbles
struct obj_antigrav : Instance {
  KIND(obj_antigrav, Instance)
  FIELDS(DisableGravBubbleLap)
  TOUCHES(obj_player)
  bool DisableGravBubbleLap = false;  // is switched off from the third lap on, under the extended lap rules
  obj_antigrav();
  void room_start() override;
  void step() override;
  void touch(obj_player& player);

 private:
  int cooldown = 0;  // frames until it can give the next bubble
};

// The bubble around the player
struct obj_antigravbubble : Instance, PartOfLevel {
  KIND(obj_antigravbubble, Instance)
  Ref<obj_player> playerid;
  obj_antigravbubble();
  void room_start() override { end_step(); }  // a room is drawn before its first step
  void end_step() override;
  void destroyed() override;

 private:
  double xs = 0;  // its scale, which grows to 1
};

// A small bubble that the player leaves behind
struct obj_antigravbubbleeffect : Instance {
  KIND(obj_antigravbubbleeffect, Instance)
  void create() override;
  void step() override;

 private:
  double disx = 0;      // pixels by which it sways to each side
  double time_x = 0;    // seconds in which it sways to and fro once
  double offset_x = 0;  // how far on it begins, in such periods
};
