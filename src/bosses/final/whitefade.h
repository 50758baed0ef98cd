#pragma once

#include "engine/world.h"

struct obj_zadivadaz_whitefade : Instance {
  KIND(obj_zadivadaz_whitefade, Instance)
};
