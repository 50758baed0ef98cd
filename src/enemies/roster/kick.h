#pragma once

#include <functional>

#include "enemies/framework/baddie.h"
#include "player/core/player.h"
#include "player/moveset/taunt.h"

// The kick of a goblin or a bat, which sends the player tumbling. It ends with the state `throw_` of the enemy.
struct obj_pepgoblin_kickhitbox : Instance {
  KIND(obj_pepgoblin_kickhitbox, Instance)
  TOUCHES(obj_player)
  TOUCHED_BY(obj_parryhitbox)
  Ref<obj_baddie> baddieID;      // the enemy that kicks
  double ahead = 50;             // pixels in front of it
  std::function<void()> on_hit;  // called when the kick has sent a player tumbling
  void create() override;
  void begin_step() override;
  void step() override;
  void touch(obj_player& player);
  void touch(obj_parryhitbox& parry);
  void draw() override {}
};
