#pragma once

#include <string>

#include "engine/world.h"

// Says `global.roommessage` when a room begins.
struct obj_roomname : Instance {
  KIND(obj_roomname, Instance)
};

struct obj_gnome_checklist : Instance {
  KIND(obj_gnome_checklist, Instance)
  obj_gnome_checklist() { persistent = true; }
};

struct obj_pumpkincounter : Instance {
  KIND(obj_pumpkincounter, Instance)
  int counter = 10;
  obj_pumpkincounter() { persistent = true; }
};

// The tip at the bottom; begins to fade at alarm 1.
struct obj_transfotip : Instance {
  KIND(obj_transfotip, Instance)
  std::string text;
  obj_transfotip() { persistent = true, depth = -499; }
};
