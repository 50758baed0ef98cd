#pragma once

#include "engine/world.h"
#include "sound/events.h"

struct obj_totem : Instance {
  KIND(obj_totem, Instance)
  SoundEvent snd;  // sounds while they dance around it
};
