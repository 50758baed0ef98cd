#pragma once
// They fly to and fro and let something fall on whoever is below. When and what stands in their rows.

#include "enemies/framework/baddie.h"
#include "player/core/player.h"

struct obj_kentukybomber : obj_baddie {
  KIND(obj_kentukybomber, obj_baddie)
};

// The saucer. An elite one fires a laser that aims, once in its life. Its death takes its neighbours along.
struct obj_miniufo : obj_baddie {
  KIND(obj_miniufo, obj_baddie)
  bool shoot = false;  // that laser has been fired
  bool may_rage() const override { return !shoot; }
  void rage() override;
  void leave_remains() override;
};

// Harmless until it lands
struct obj_kentukybomb : Thing {
  KIND(obj_kentukybomb, Thing)
  void create() override;
  void step() override;
  void destroyed() override;
};
struct obj_kentukybombfire : Instance {
  KIND(obj_kentukybombfire, Instance)
  TOUCHES(obj_player)
  void create() override;
  void touch(obj_player& player);
  void animation_end() override { destroy(*this); }
};

// Straight on until something solid. No parry turns them.
struct obj_warplaser : Thing {
  KIND(obj_warplaser, Thing)
  TOUCHES(obj_player)
  void create() override;
  void step() override;
  void touch(obj_player& player) { player.scr_hurtplayer(*this); }
};
struct obj_warplaserhoming : obj_warplaser {
  KIND(obj_warplaserhoming, obj_warplaser)
  void create() override;
};
