#pragma once
// A dustbin swallows the player and spits him high up. He wears a bin then, and slides in it until a jump or a wall.

#include "player/core/player.h"

// The dustbin on the ground. It faces the way that the player will slide.
struct obj_trash : Thing {
  KIND(obj_trash, Thing)
  TOUCHES(obj_player)
  obj_trash();
  void step() override;
  void touch(obj_player& player);
  void animation_end() override;
  void room_end() override;

 private:
  Ref<obj_player> playerid;  // the player inside
  int trashbuffer = 0;       // frames until it can swallow again
  bool rests() const;
  void hold(obj_player& player) const;
  void spit(obj_player& player) const;
};
