#pragma once
// What enemies do to a player without hurting him. The caller asks `player.beyond_reach()` first.

#include "enemies/framework/baddie.h"

// Knocks the player back.
void knock_back(obj_player& player, double hsp, double vsp);

// An enemy's grip on a player, who can do nothing meanwhile; the enemy's own code moves him about. The grip ends when
// this object is removed, and when the enemy dies, falls asleep or changes its state.
struct obj_grip : Instance {
  KIND(obj_grip, Instance)
  static obj_grip& take(obj_baddie& holder, obj_player& player, Sprite look);
  obj_player* held() const;  // null once something else has changed the player's state

  void end_step() override;
  void clean_up() override;
  void draw() override {}

 private:
  Ref<obj_baddie> held_by;
  Ref<obj_player> held_player;
  int holders_state = 0;  // the enemy's state when the grip began
};
