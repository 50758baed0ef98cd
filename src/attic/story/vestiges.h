#pragma once
// Things of modes that no longer exist, such as a customer and his door (`obj_costumer`, `obj_costumerdoor`). An older
// map may still name them; they remove themselves as a room begins.

#include "engine/world.h"

struct Vestige : Instance {
  KIND(Vestige, Instance)
  void room_start() override { remove(*this); }
};

struct obj_secretfound : Vestige { KIND(obj_secretfound, Vestige) };
struct obj_costumerdoor : Vestige { KIND(obj_costumerdoor, Vestige) };
struct obj_costumer : Vestige { KIND(obj_costumer, Vestige) };
struct obj_portalentrance : Vestige { KIND(obj_portalentrance, Vestige) };
struct obj_portalend : Vestige { KIND(obj_portalend, Vestige) };
struct obj_Hranksign : Vestige { KIND(obj_Hranksign, Vestige) };
struct obj_timeattack : Vestige { KIND(obj_timeattack, Vestige) };
struct obj_vigidelete : Vestige { KIND(obj_vigidelete, Vestige) };
