#pragma once
// A pepper gives the player one fiery jump, a jetpack gives it for the rest of the run. Both use the same state; the
// player's sprite tells which one he flies by.

#include "player/core/player.h"

struct obj_pizzapepper : Instance {
  KIND(obj_pizzapepper, Instance)
  TOUCHES(obj_player)
  int timetovisible = 0;  // frames until it is back
  obj_pizzapepper();
  void create() override { alarms[0] = 1; }
  void room_start() override;
  void alarm(int which) override;
  void step() override;
  void touch(obj_player& player);
};

// The jetpack. It is taken once a run, in a short ceremony.
struct obj_noisejetpack : Instance {
  KIND(obj_noisejetpack, Instance)
  TOUCHES(obj_player)
  enum Phase { waits, is_shown, descends, burns, powers } state = waits;
  Ref<obj_player> playerid;
  int cutscenebuffer = 0;  // frames left of the phase
  int flamebuffer = 0;     // frames until the next flames
  double orangealpha = 0;  // opacity of the player's glow
  double movespeed = 2;
  obj_noisejetpack();
  void room_start() override;
  void step() override;
  void touch(obj_player& player);
  void draw() override;

 private:
  void go_on(Phase next, int frames) { state = next; cutscenebuffer = frames; }
  void descend();
  void blaze(double strength);
  void power_up();
  void end_ceremony();
};
