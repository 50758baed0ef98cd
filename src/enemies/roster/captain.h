#pragma once

#include "engine/world.h"

// The captain with his cannon in front of the picture.
struct obj_frontcanongoblin : Instance {
  KIND(obj_frontcanongoblin, Instance)
};

// Brings him in, or sends him away.
struct obj_frontcanongoblin_trigger : Instance {
  KIND(obj_frontcanongoblin_trigger, Instance)
};
