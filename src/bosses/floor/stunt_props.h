#pragma once
// What the prankster uses in his stunts: his trolley, his bombs, his fire and his balloon

#include "bosses/floor/pickleyard.h"
#include "player/core/player.h"
#include "player/moveset/taunt.h"
#include "sound/held.h"

// The trolley that the prankster kicks at the player. It carries the player to the wall.
struct obj_skateboardnoise : Thing {
  KIND(obj_skateboardnoise, Thing)
  TOUCHES(obj_player)
  obj_skateboardnoise();
  void step() override;
  void touch(obj_player& player);
  void destroyed() override;

 private:
  Ref<obj_player> playerid;  // the player whom it carries
  HeldSound snd{"event:/sfx/noise/skatealone"};
};

// A bomb that hops through the ring (bombs.cpp). It explodes when it touches the player, or when its fuse has burned
// down.
struct obj_noisebombboss : Thing {
  KIND(obj_noisebombboss, Thing)
  TOUCHES(obj_player)
  TOUCHED_BY(obj_parryhitbox)
  obj_noisebombboss();
  void step() override;
  void touch(obj_player& player);
  void touch(obj_parryhitbox& parry);
  void destroyed() override;

 private:
  enum { falls, lies, hops } state = falls;
  int cooldown = 120;  // frames until it explodes; they do not count while it falls
  void lie();
  void hop();
  void land();
  void burn_down();
};

// Fire that runs along the floor, like that of the gunslinger's rocket
struct obj_noisecrushertrail : obj_vigilantebazookatrail {
  KIND(obj_noisecrushertrail, obj_vigilantebazookatrail)
};

// The prankster's balloon, which flies off without him
struct obj_noisehotairempty : Instance {
  KIND(obj_noisehotairempty, Instance)
  obj_noisehotairempty();
  void step() override;
};
