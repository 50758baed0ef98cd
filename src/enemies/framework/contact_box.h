#pragma once
// The box by which players and things touch an enemy. The enemy makes a new one whenever its `boundbox` is gone.
// A thing that does something to enemies declares TOUCHED_BY(obj_baddiecollisionbox).

#include "engine/world.h"

struct obj_baddie;
struct obj_player;

struct obj_baddiecollisionbox : Instance {
  KIND(obj_baddiecollisionbox, Instance)
  TOUCHES(obj_baddiecollisionbox)
  Ref<obj_baddie> baddieID;

  bool open() const;  // whether shots and blasts can hit the enemy now
  void step() override;
  void touch(obj_baddiecollisionbox& other);  // a thrown enemy bowls over the one that it meets (contact_things.cpp)
  void draw() override {}

  // A player's deadly move strikes the enemy. Despite the name, a boss can survive it.
  static void Instakill(obj_baddie& enemy, obj_player& player);
  static void scr_throwenemy(obj_baddie& enemy);  // it flies on at its own speed, and dies where the flight ends
};

// Whether the player comes down on the enemy, in a state in which he can stomp it.
bool falls_on(const obj_player& player, const obj_baddie& enemy);
// Throws up a player who has stomped on something, `high` if he jumps off it.
void bounce_off_stomp(obj_player& player, bool high);
