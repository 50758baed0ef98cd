#pragma once
// Things of modes that no longer exist. Old room files may still name them; they remove themselves as a room begins.

#include "engine/world.h"

struct Vestige : Instance {
  KIND(Vestige, Instance)
  void room_start() override { remove(*this); }
};

#define VESTIGES(V)                                                                                \
  V(obj_secretfound) V(obj_costumerdoor) V(obj_costumer) V(obj_portalentrance) V(obj_portalend)    \
  V(obj_ham) V(obj_Hranksign) V(obj_timeattack)
#define V(name) struct name : Vestige { KIND(name, Vestige) };
VESTIGES(V)
#undef V
