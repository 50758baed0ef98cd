#pragma once

#include "engine/world.h"

struct obj_player;

void scr_dotaunt(obj_player& player);  // starts a taunt if he asks for one

// A parry as long as it lasts: what strikes it strikes back.
struct obj_parryhitbox : Instance {
  KIND(obj_parryhitbox, Instance)
};
