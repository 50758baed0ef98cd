#pragma once
// Bombs that enemies throw and players throw back.

#include "frame/thing.h"
#include "states.h"

struct obj_player;

struct obj_pizzagoblinbomb : Thing {
  KIND(obj_pizzagoblinbomb, Thing)
  int state = states::normal;  // or grabbed, by `playerid`
  Ref<obj_player> playerid;
  double movespeed = 0;
  bool grabbable = true;
  bool defused = false;
  int kickbuffer = 0;  // frames until it can be kicked again
  void draw() override {}  // obj_drawcontroller draws it, with the hand that says "grab me"
};

struct obj_canongoblinbomb : Thing {
  KIND(obj_canongoblinbomb, Thing)
  int team = 0;  // 0 hurts the player
};

// Hurts the player unless its mask is spr_masknull.
struct obj_canonexplosion : Instance {
  KIND(obj_canonexplosion, Instance)
};
