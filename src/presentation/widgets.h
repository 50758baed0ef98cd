/*
 * Declares three instance kinds; the checklist and the counter set themselves persistent on
 * construction, and the counter starts at 10.
 */
#pragma once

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
