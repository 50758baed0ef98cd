#pragma once

#include "frame/thing.h"

struct obj_player;

struct obj_collect : Instance {
  KIND(obj_collect, Instance)
};
struct obj_bigcollect : Instance {
  KIND(obj_bigcollect, Instance)
};

// Opens the level's locked door.
struct obj_key : Instance {
  KIND(obj_key, Instance)
};

// A topping lost, as it falls.
struct obj_pizzaloss : Thing {
  KIND(obj_pizzaloss, Thing)
};

// Pays out bit by bit.
struct obj_flushcount : Instance {
  KIND(obj_flushcount, Instance)
  int count = 0, val = 0;
  Sprite spr;
};
struct obj_pizzaball_rank : Instance {
  KIND(obj_pizzaball_rank, Instance)
  int collect = 0, collectminus = 0;
};

struct obj_pizzashield : Instance {
  KIND(obj_pizzashield, Instance)
  Ref<obj_player> playerid;
};
