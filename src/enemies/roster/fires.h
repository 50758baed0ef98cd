#pragma once
// Fires that enemies send out. They make the player hot in different ways.

#include "frame/thing.h"
#include "player/core/player.h"
#include "player/moveset/taunt.h"

// The fire of one drumstick. A player who is hit breathes fire from then on.
struct obj_kentukykenny_projectile : Thing {
  KIND(obj_kentukykenny_projectile, Thing)
  TOUCHES(obj_player)
  TOUCHED_BY(obj_parryhitbox)
  void create() override;
  void alarm(int which) override;
  void step() override;
  void touch(obj_player& player);
  void touch(obj_parryhitbox& parry);
};
// The fire of the other drumstick, which only hurts, and gets faster and faster
struct obj_kentukylenny_projectile : Thing {
  KIND(obj_kentukylenny_projectile, Thing)
  TOUCHES(obj_player)
  void create() override;
  void step() override;
  void touch(obj_player& player);
};

// What a chilli throws up. It flies in an arc, through everything, and sets players on fire.
struct obj_farmerbaddie3_projectile : Thing {
  KIND(obj_farmerbaddie3_projectile, Thing)
  TOUCHES(obj_player)
  void create() override;
  void step() override;
  void touch(obj_player& player);
  void destroyed() override;
};
