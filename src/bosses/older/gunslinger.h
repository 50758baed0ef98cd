#pragma once
// The gunslinger who fights in rounds, and what he shoots.

#include "bosses/older/hitboxes.h"

struct obj_revolvershot : obj_bosshitbox {
  KIND(obj_revolvershot, obj_bosshitbox)
};
