#pragma once

#include "frame/thing.h"
#include "level/objects/blows/blasts.h"
#include "player/core/player.h"

// The explosion of a stick. It breaks blocks, and throws up a player who jumps in it.
struct obj_dynamiteexplosion : Blast {
  KIND(obj_dynamiteexplosion, Blast)
  TOUCHES(obj_player)
  TOUCHED_BY(obj_baddiecollisionbox)
  bool launched = false;  // has thrown a player up, which it does only once
  void step() override;
  void touch(obj_player& player);
  void touch(obj_baddiecollisionbox& box);
};

// A thrown stick. It bounces until its fuse has burnt down or it meets something. The thrower sets facing and speeds:
//   auto& stick = make<obj_dynamite>(x, y);
//   stick.vsp = -6;
//   stick.obj_explosion = &obj_dynamiteexplosion_boss::kind;
struct obj_dynamite : Thing {
  KIND(obj_dynamite, Thing)
  TOUCHES(obj_baddie)
  double movespeed = 6;      // pixels a frame
  int countdown = 120;       // frames until it explodes
  Ref<obj_player> playerid;  // the thrower, whose shoot key sets it off
  Kind* obj_explosion = &obj_dynamiteexplosion::kind;

  void create() override;
  void step() override;
  void touch(obj_baddie&) { explode(); }
  void explode();
};
