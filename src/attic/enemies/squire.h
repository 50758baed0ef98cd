#pragma once

#include "enemies/framework/baddie.h"

// The squire of earlier editions. He gallops at the player, and his lance always hurts. When he has hit a wall, he lies
// dazed: then `stun` is set, and only then a player can strike him. He pays no points.
struct obj_weeniesquireOLD : obj_baddie {
  KIND(obj_weeniesquireOLD, obj_baddie)
  void create() override;
  void run_state() override;
  void alarm(int which) override;
  void destroyed() override;

 private:
  bool gallops = false;
  int chargebuffer = 0;  // frames until he can gallop again

  void begin_gallop();
  void gallop();
  void raise_dust();
  void crash();
  void lie_dazed(const obj_player& player);
};
