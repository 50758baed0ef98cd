#include "level/objects/hazards.h"

DEFINE_KIND(obj_boilingsauce)
DEFINE_KIND(obj_spike)
DEFINE_KIND(obj_water)
DEFINE_KIND(obj_current)
DEFINE_KIND(obj_nosand)
DEFINE_KIND(obj_spiderweb)
DEFINE_KIND(obj_poodebris)

// STAND-IN: no spider comes to mend it
void obj_spiderweb::let_go() { active = visible = false; }
