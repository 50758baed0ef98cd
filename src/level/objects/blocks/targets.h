#pragma once
// The tutorial's targets, the blocks that they remove, and its traps. All of them stand again at the next visit.

#include "frame/solids.h"

// Breaks when a thrown enemy hits it.
struct obj_tutorialtarget : Instance {
  KIND(obj_tutorialtarget, Instance)
  obj_tutorialtarget();
  void step() override;
  void destroyed() override;
};

// Stands as long as the target with the identity `ID` does.
struct obj_tutorialtargetblock : obj_solid {
  KIND(obj_tutorialtargetblock, obj_solid)
  FIELDS(ID)
  Id ID;
  obj_tutorialtargetblock();
  void step() override;
};

// Looks like the floor. When a player stands on one, all of them break.
struct obj_tutorialtrap : obj_solid {
  KIND(obj_tutorialtrap, obj_solid)
  obj_tutorialtrap();
  void step() override;
  void destroyed() override;
};
