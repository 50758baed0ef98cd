#pragma once

#include "level/objects/solids.h"

// Breaking it starts the escape. The floor lies 96 below its origin.
struct obj_hungrypillar : obj_solid {
  KIND(obj_hungrypillar, obj_solid)
  obj_hungrypillar();
};

// "IT'S PIZZA TIME", as it rolls up the screen.
struct obj_itspizzatime : Instance {
  KIND(obj_itspizzatime, Instance)
};
