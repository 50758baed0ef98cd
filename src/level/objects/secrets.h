#pragma once

#include <vector>

#include "engine/room.h"

// Covers a secret room with the ground around it.
struct obj_secrettile : Instance {
  KIND(obj_secrettile, Instance)
  obj_secrettile();
};

// Holds back what lies inside it until its trigger shows it.
struct obj_hiddenobject : Instance {
  KIND(obj_hiddenobject, Instance)
  FIELDS(trigger)
  int trigger = 0;
  std::vector<AnyRef> deactivatedlist;
};
