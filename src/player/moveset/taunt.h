#pragma once

#include "engine/world.h"

// A parry as long as it lasts: what strikes it strikes back.
struct obj_parryhitbox : Instance {
  KIND(obj_parryhitbox, Instance)
};
