#pragma once
// The fires of the two drumsticks

#include "frame/thing.h"
#include "player/core/player.h"
#include "player/moveset/taunt.h"

// The drumstick's fire. A player whom it hits breathes fire from then on.
struct obj_kentukykenny_projectile : Thing {
  KIND(obj_kentukykenny_projectile, Thing)
  TOUCHES(obj_player)
  TOUCHED_BY(obj_parryhitbox)
  void create() override;
  void alarm(int which) override;
  void step() override;
  void touch(obj_player& player);
  void touch(obj_parryhitbox& parry);

 private:
  enum Alarms { next_flame };
};

// The fire of the drumstick in other colours. It only hurts, and gets faster and faster.
struct obj_kentukylenny_projectile : Thing {
  KIND(obj_kentukylenny_projectile, Thing)
  TOUCHES(obj_player)
  void create() override;
  void step() override;
  void touch(obj_player& player);
};
