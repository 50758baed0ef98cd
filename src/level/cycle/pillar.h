#pragma once

#include "engine/world.h"

// Breaking it starts the escape.
struct obj_hungrypillar : Instance {
  KIND(obj_hungrypillar, Instance)
};

// "IT'S PIZZA TIME", as it rolls up the screen.
struct obj_itspizzatime : Instance {
  KIND(obj_itspizzatime, Instance)
};
