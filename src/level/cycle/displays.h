#pragma once
// What the hub shows of the save.

#include "engine/room.h"
#include "states.h"

// A stand, with a level's treasure on it once that was carried out.
struct obj_startgate_treasure : Instance {
  KIND(obj_startgate_treasure, Instance)
  FIELDS(level, treasureindex)
  std::string level;
  int treasureindex = 0;

  obj_startgate_treasure();
};

// A level's best letter, in the older hub.
struct obj_ranksign : Instance {
  KIND(obj_ranksign, Instance)
  FIELDS(levelsign)
  std::string levelsign;

  obj_ranksign();
};

// Tells how far a floor is from its boss. The floor lies 32 below its origin.
struct obj_grannypizzasign : Instance {
  KIND(obj_grannypizzasign, Instance)
  int text_state = states::titlescreen;  // as long as its bubble is hidden

  obj_grannypizzasign();
};
