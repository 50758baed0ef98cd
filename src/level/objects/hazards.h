#pragma once

#include "engine/room.h"

// Sets the player on fire.
struct obj_boilingsauce : Instance {
  KIND(obj_boilingsauce, Instance)
};

struct obj_spike : Instance {
  KIND(obj_spike, Instance)
  FIELDS(fake)
  bool fake = false;  // breaks once it has hurt
};

// Under water and in a current no sand flies up; nor does it on firm places of a beach.
struct obj_water : Instance {
  KIND(obj_water, Instance)
};
struct obj_current : Instance {
  KIND(obj_current, Instance)
};
struct obj_nosand : Instance {
  KIND(obj_nosand, Instance)
};

// Holds who touches it, as long as it is active.
struct obj_spiderweb : Instance {
  KIND(obj_spiderweb, Instance)
  bool active = true;
  void let_go();  // he has torn himself loose
};

// A dirty floor
struct obj_poodebris : Instance {
  KIND(obj_poodebris, Instance)
};
