#pragma once
// What enemies do to a player without hurting him. The caller asks `player.beyond_reach()` first.

#include "enemies/framework/baddie.h"

// Knocks the player back.
void knock_back(obj_player& player, double hsp, double vsp);

// An enemy's grip on a player. He can do nothing, and the enemy moves him about. The grip ends when it is removed, and
// in the frame in which the enemy dies, falls asleep or leaves the state in which it took him.
struct obj_grip : Instance {
  KIND(obj_grip, Instance)
  static obj_grip& take(obj_baddie& holder, obj_player& player, Sprite look);
  obj_player* held() const;  // null once something else has changed the player's state

  void end_step() override;
  void clean_up() override;
  void draw() override {}

 private:
  Ref<obj_baddie> holder_;
  Ref<obj_player> player_;
  int holds_in_ = 0;
};
