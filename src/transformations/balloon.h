#pragma once
// A balloon that lifts the player for up to 250 frames.

#include "player/core/player.h"
#include "sound/held.h"

struct obj_balloongrabbable : Instance {
  KIND(obj_balloongrabbable, Instance)
  TOUCHES(obj_player)
  int cooldown = 0;  // frames until it is back
  obj_balloongrabbable();
  void step() override;
  void touch(obj_player& player);
};

// The popped balloon as it whizzes off.
struct obj_balloongrabbableeffect : Instance {
  KIND(obj_balloongrabbableeffect, Instance)
  double dir2 = 90;      // the heading that it turns to, in degrees
  int dir_spd = 0;       // degrees a frame by which that heading turns
  int dir = 1;           // the way in which it turns, and the side to which the balloon drifts: 1 or -1
  int randombuffer = 0;  // frames until `dir_spd` and `dir` change
  void create() override;
  void alarm(int which) override;
  void step() override;

 private:
  HeldSound snd_{"event:/sfx/rat/deflate"};
};
