#pragma once
// The knight: a sword in a stone, and a bolt that lends armour. He takes both by touching them.

#include "player/core/player.h"

struct obj_grabmarker;

// It has its sword again as soon as he has lost the armour.
struct obj_swordstone : Instance {
  KIND(obj_swordstone, Instance)
  TOUCHES(obj_player)
  Ref<obj_grabmarker> ID;
  obj_swordstone();
  void create() override;
  void step() override;
  void touch(obj_player& player);
};

// Falls through everything until it meets him.
struct obj_thunder : Instance {
  KIND(obj_thunder, Instance)
  TOUCHES(obj_player)
  obj_thunder();
  void step() override;
  void touch(obj_player& player);
};
