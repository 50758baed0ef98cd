#pragma once

#include "engine/room.h"

struct obj_lapportal : Instance {
  KIND(obj_lapportal, Instance)
  FIELDS(targetRoom)
  Room targetRoom;
};
struct obj_lapportalentrance : Instance {
  KIND(obj_lapportalentrance, Instance)
};

// "LAP 2"
struct obj_lap2visual : Instance {
  KIND(obj_lap2visual, Instance)
};

// Counts down the war level and the last laps.
struct obj_wartimer : Instance {
  KIND(obj_wartimer, Instance)
  int minutes = 0, seconds = 40, addseconds = 0;
  obj_wartimer() { persistent = true; }
};

// Of the old time attack
struct obj_timeattack : Instance {
  KIND(obj_timeattack, Instance)
  bool stop = false;
};
