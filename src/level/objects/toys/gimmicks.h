#pragma once

#include "player/core/followers.h"

struct obj_toppinwarrior : obj_followcharacter {
  KIND(obj_toppinwarrior, obj_followcharacter)
};

struct obj_toppinwarriorattack : Instance {
  KIND(obj_toppinwarriorattack, Instance)
};

// Possesses the nearest trap.
struct obj_trapghost : Instance {
  KIND(obj_trapghost, Instance)
};

struct obj_crosspriest_cross : Instance {
  KIND(obj_crosspriest_cross, Instance)
};

struct obj_deliverytimer : Instance {
  KIND(obj_deliverytimer, Instance)
  int minutes = 0, seconds = 0;        // that are left
  int maxminutes = 0, maxseconds = 0;  // at the start
};

// Lies where a door of the hub was, on the floor.
struct obj_rubble : Instance {
  KIND(obj_rubble, Instance)
  obj_rubble();
};

// The breakdance's music, as long as it lasts.
struct obj_beatbox : Thing {
  KIND(obj_beatbox, Thing)
};

struct obj_deliverypizzabox : Instance {
  KIND(obj_deliverypizzabox, Instance)
};
struct obj_gnomecustomer : Instance {
  KIND(obj_gnomecustomer, Instance)
};
struct obj_weaponmachine : Instance {
  KIND(obj_weaponmachine, Instance)
};
