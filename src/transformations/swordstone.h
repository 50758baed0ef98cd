#pragma once
// How the player becomes a knight: he draws a sword from a stone, and a bolt of lightning gives him armour.

#include "player/core/player.h"

struct obj_grabmarker;

// A stone with the sword that makes the player a knight. It holds a new one once he has lost his armour.
struct obj_swordstone : Instance {
  KIND(obj_swordstone, Instance)
  TOUCHES(obj_player)
  obj_swordstone();
  void create() override;
  void step() override;
  void touch(obj_player& player);

 private:
  Ref<obj_grabmarker> ID;  // the hand that shows that the sword can be grabbed
  void show_hand();
};

// The bolt. It falls through everything until it hits the knight.
struct obj_thunder : Instance {
  KIND(obj_thunder, Instance)
  TOUCHES(obj_player)
  obj_thunder();
  void step() override;
  void touch(obj_player& player);
};
