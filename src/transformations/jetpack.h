#pragma once
// The pepper's jump, and the jetpack that gives it for ever. His picture tells which of the two he flies by.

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

// Is taken once a run, with some ceremony.
struct obj_noisejetpack : Instance {
  KIND(obj_noisejetpack, Instance)
  TOUCHES(obj_player)
  enum Phase { waits, is_shown, descends, burns, powers } state = waits;
  Ref<obj_player> playerid;
  int cutscenebuffer = 0;  // frames that are left of the phase
  int flamebuffer = 0;
  double orangealpha = 0;  // of his glow
  double movespeed = 2;
  obj_noisejetpack();
  void room_start() override;
  void step() override;
  void touch(obj_player& player);
  void draw() override;

 private:
  void go_on(Phase next, int frames) { state = next, cutscenebuffer = frames; }
  void descend();
  void blaze(double strength);
  void power_up();
  void end_ceremony();
};
