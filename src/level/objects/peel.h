#pragma once

#include "enemies/framework/baddie.h"
#include "player/core/player.h"

// A banana peel. Whoever steps on it slips.
struct obj_slipnslide : Thing {
  KIND(obj_slipnslide, Thing)
  TOUCHES(obj_player)
  Ref<obj_baddie> baddieID;  // who has dropped it
  int banana = 0;            // how many it has dropped since, this one included

  void create() override;
  void step() override;
  void touch(obj_player& player);
  void destroyed() override;
};
