#pragma once

#include "engine/world.h"

// Breaking it starts the escape.
struct obj_hungrypillar : Instance {
  KIND(obj_hungrypillar, Instance)
};
