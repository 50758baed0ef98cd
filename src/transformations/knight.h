#pragma once
// How the player becomes a knight: he draws a sword from a stone, and a bolt of lightning gives him armour.

#include "player/core/player.h"

struct obj_grabmarker;

// The stone holds a new sword once the player has lost his armour.
struct obj_swordstone : Instance {
  KIND(obj_swordstone, Instance)
  TOUCHES(obj_player)
  Ref<obj_grabmarker> ID;
  obj_swordstone();
  void create() override;
  void step() override;
  void touch(obj_player& player);
};

// The bolt. It falls through everything until it hits the knight.
struct obj_thunder : Instance {
  KIND(obj_thunder, Instance)
  TOUCHES(obj_player)
  obj_thunder();
  void step() override;
  void touch(obj_player& player);
};
