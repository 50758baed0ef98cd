#pragma once
// Who walks behind the player.

#include "frame/thing.h"

struct obj_followcharacter : Thing {
  KIND(obj_followcharacter, Thing)
  double xoffset = 25, yoffset = 2;
  double dir = 1;
  double space = 0, maxspace = 1, spaceaccel = 0.2;
  double interp = 0.05;  // 1: exactly on the trail
  bool lock = false;     // stays where it is
  bool use_collision = false;
  bool instakilled = false;
  Sprite walkspr, idlespr;

  obj_followcharacter() { persistent = true, depth = -6, frame_speed = 0.35; }
};

struct obj_farmer1follow : obj_followcharacter {
  KIND(obj_farmer1follow, obj_followcharacter)
  int farmerpos = 0;
};
struct obj_farmer2follow : obj_farmer1follow {
  KIND(obj_farmer2follow, obj_farmer1follow)
  obj_farmer2follow() { farmerpos = 1; }
};
struct obj_farmer3follow : obj_farmer1follow {
  KIND(obj_farmer3follow, obj_farmer1follow)
  obj_farmer3follow() { farmerpos = 2; }
};
