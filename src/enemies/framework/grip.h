#pragma once
// What enemies do to a player without hurting him. Each asks `player.beyond_reach()` first.

#include "enemies/framework/baddie.h"

// He reels back.
void knock_back(obj_player& player, double hsp, double vsp);

// Holds him still for an enemy, who moves him about. Nobody is held for good: it lets go in the frame in which
// that enemy dies, falls asleep or leaves the state in which it took him, and when it is removed.
struct obj_grip : Instance {
  KIND(obj_grip, Instance)
  static obj_grip& take(obj_baddie& holder, obj_player& player, Sprite look);
  obj_player* held() const;  // nobody, once something else has become of him

  void end_step() override;
  void clean_up() override;
  void draw() override {}

 private:
  Ref<obj_baddie> holder_;
  Ref<obj_player> player_;
  int holds_in_ = 0;
};
