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
  int dir = 1;           // the side to which it drifts: 1 is right, -1 is left
  double dir2 = 90;      // its heading, in degrees: the picture turns towards it
  int dir_spd = 0;       // degrees by which the heading turns in a frame, to the side `dir`
  int randombuffer = 0;  // frames until `dir_spd` and `dir` change
  void create() override;
  void alarm(int which) override;
  void step() override;

 private:
  HeldSound snd_{"event:/sfx/rat/deflate"};
};
