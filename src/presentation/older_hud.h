#pragma once
// The score display of an earlier edition, for who prefers it.

#include "engine/world.h"

struct obj_oldhud : Instance {
  KIND(obj_oldhud, Instance)
  obj_oldhud() { persistent = true; }
};
struct obj_oldhuddraw : Instance {
  KIND(obj_oldhuddraw, Instance)
  obj_oldhuddraw() { persistent = true; }
};
