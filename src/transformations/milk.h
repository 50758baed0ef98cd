#pragma once

#include "player/core/player.h"

// Milk. A player who drinks it loses the power of his jetpack. That works every time, and pays the first time.
struct obj_freemilk : Instance {
  KIND(obj_freemilk, Instance)
  TOUCHES(obj_player)
  obj_freemilk();
  void touch(obj_player& player);
  void step() override;
  void animation_end() override;

 private:
  Ref<obj_player> playerid;  // the player who drinks
  void finish_drinking();
};
