#pragma once

#include "engine/world.h"

// The last boss is beaten up and down two rooms.
struct obj_zadivadaz_finalecutscene : Instance {
  KIND(obj_zadivadaz_finalecutscene, Instance)
};
