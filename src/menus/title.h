#pragma once

#include "engine/world.h"

// The title and its three save files.
struct obj_mainmenu : Instance {
  KIND(obj_mainmenu, Instance)
};
struct obj_mainmenuselect : Instance {
  KIND(obj_mainmenuselect, Instance)
};
