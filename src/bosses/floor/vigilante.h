#pragma once

#include "bosses/floor/boss.h"

struct obj_revolvershot : Instance {
  KIND(obj_revolvershot, Instance)
};

// The boss of the second floor, and what he shoots, drops and calls up
struct obj_vigilanteboss : Boss {
  KIND(obj_vigilanteboss, Boss)
};
struct obj_vigilanteshot : Thing {
  KIND(obj_vigilanteshot, Thing)
};
struct obj_uziprojectile : Thing {
  KIND(obj_uziprojectile, Thing)
};
struct obj_vigilantecow : Thing {
  KIND(obj_vigilantecow, Thing)
};
struct obj_vigilantecrate : Thing {
  KIND(obj_vigilantecrate, Thing)
};
struct obj_johnecheese : Thing {
  KIND(obj_johnecheese, Thing)
};
