#pragma once

#include "frame/thing.h"
#include "level/objects/blows/blasts.h"
#include "player/core/player.h"

// The explosion of a stick of dynamite. It breaks blocks, and throws up a player who jumps in it.
struct obj_dynamiteexplosion : Blast {
  KIND(obj_dynamiteexplosion, Blast)
  TOUCHES(obj_player)
  TOUCHED_BY(obj_baddiecollisionbox)
  void step() override;
  void touch(obj_player& player);
  void touch(obj_baddiecollisionbox& box);

 private:
  bool has_thrown_player = false;
};

// A stick of dynamite, which only the gunslinger of earlier plans throws, as a boss or played ("V"). It bounces until
// its fuse has burnt down or it meets something. The thrower sets facing and speeds:
//   auto& stick = make<obj_dynamite>(player.x, player.y);
//   stick.scale_x = player.xscale;
//   stick.vsp = -6;
struct obj_dynamite : Thing {
  KIND(obj_dynamite, Thing)
  TOUCHES(obj_baddie)
  double movespeed = 6;      // pixels a frame; less after each bounce
  Ref<obj_player> playerid;  // the thrower, whose shoot key sets it off
  Kind* obj_explosion = &obj_dynamiteexplosion::kind;  // with another one, it is a boss's, and hears no key

  void create() override;
  void step() override;
  void touch(obj_baddie&) { explode(); }
  void explode();

 private:
  int countdown = 120;  // frames until it explodes
  bool is_set_off() const;
};
