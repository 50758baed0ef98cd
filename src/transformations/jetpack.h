#pragma once
// For the rest of the run, a player with the jetpack can jump once more in the air, and flies while he holds the key.
// This uses the state of a pepper's jump (pepper.h).

#include "player/core/player.h"

// The jetpack on the ground. It is taken once a run, in a short ceremony.
struct obj_noisejetpack : Instance {
  KIND(obj_noisejetpack, Instance)
  TOUCHES(obj_player)
  obj_noisejetpack();
  void room_start() override;
  void step() override;
  void touch(obj_player& player);
  void draw() override;

 private:
  // The jetpack waits on the ground, is shown above the player, descends to him, burns him, and powers him up.
  enum Phase { waits, is_shown, descends, burns, powers } state = waits;
  Ref<obj_player> playerid;
  int cutscenebuffer = 0;  // frames left of the phase
  int flamebuffer = 0;     // frames until the next flames
  double orangealpha = 0;  // opacity of the player's glow
  double movespeed = 2;    // pixels a frame at which it descends

  void go_on(Phase next, int frames);
  void descend();
  void blaze(double strength);
  void power_up();
  void end_ceremony();
};
