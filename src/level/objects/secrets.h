#pragma once

#include <vector>

#include "engine/room.h"

// Holds back what lies inside it until its trigger shows it.
struct obj_hiddenobject : Instance {
  KIND(obj_hiddenobject, Instance)
  FIELDS(trigger)
  int trigger = 0;
  std::vector<AnyRef> deactivatedlist;
};
