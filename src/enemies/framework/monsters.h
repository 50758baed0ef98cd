#pragma once
// What belongs to the monsters that hunt the player through several rooms.

#include "player/core/followers.h"

// Parent of them all
struct obj_monster : Thing {
  KIND(obj_monster, Thing)
};

// A wall for them alone
struct obj_monstersolid : Instance {
  KIND(obj_monstersolid, Instance)
  obj_monstersolid();
};

// Shut, except during the alert
struct obj_monstergate : Instance {
  KIND(obj_monstergate, Instance)
  obj_monstergate();
};
// Raises the alert.
struct obj_soundtrap : Instance {
  KIND(obj_soundtrap, Instance)
  obj_soundtrap();
};

struct obj_monstertrackingrooms : Instance {
  KIND(obj_monstertrackingrooms, Instance)
  double pineapple_effect = 0;  // the frame of what the pineapple shows over its head
};

struct obj_pepanimatronicfollow : obj_followcharacter {
  KIND(obj_pepanimatronicfollow, obj_followcharacter)
};
