#pragma once

#include "enemies/framework/baddie.h"
#include "player/core/player.h"

// A clown that hops about, and bumps players back.
struct obj_clownmato : obj_baddie {
  KIND(obj_clownmato, obj_baddie)
  TOUCHES(obj_player)
  void run_state() override;
  void decide() override;
  void touch(obj_player& player);
  bool keeps_blocks_away() const override { return true; }
};
