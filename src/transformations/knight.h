#pragma once
// The knight: a sword in a stone, and a bolt that lends armour. Taking both is the player's (contacts.cpp).

#include "engine/world.h"

struct obj_grabmarker;

// It has its sword again as soon as he has lost the armour.
struct obj_swordstone : Instance {
  KIND(obj_swordstone, Instance)
  Ref<obj_grabmarker> ID;
  obj_swordstone();
  void create() override;
  void step() override;
};

// Falls through everything until it meets him.
struct obj_thunder : Instance {
  KIND(obj_thunder, Instance)
  obj_thunder();
  void step() override;
};
