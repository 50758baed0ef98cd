#pragma once
// A balloon that lifts the player for up to 250 frames.

#include "player/core/player.h"
#include "sound/held.h"

struct obj_balloongrabbable : Instance {
  KIND(obj_balloongrabbable, Instance)
  TOUCHES(obj_player)
  obj_balloongrabbable();
  void step() override;
  void touch(obj_player& player);

 private:
  int cooldown = 0;  // frames until it is back
};

// The popped balloon as it whizzes off
struct obj_balloongrabbableeffect : Instance {
  KIND(obj_balloongrabbableeffect, Instance)
  enum Alarms { next_puff };
  void create() override;
  void alarm(int which) override;
  void step() override;

 private:
  double dir2 = 90;      // its heading, in degrees: the picture turns towards it
  int dir_spd = 0;       // degrees by which the heading turns in a frame
  int dir = 1;           // 1 or -1: the way in which the heading turns, and the balloon drifts
  int randombuffer = 0;  // frames until `dir_spd` and `dir` change
  HeldSound ratdeflatesnd{"event:/sfx/rat/deflate"};
};
