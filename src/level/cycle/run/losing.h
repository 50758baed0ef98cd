#pragma once
// The end of a run without a rank.

#include "engine/world.h"
#include "frame/marks.h"
#include "presentation/hud/tips.h"

// Called when the player is caught or a clock has run out. Goes to the sign "time is up", unless the run has its rank.
void lose_the_escape();
void remove_pursuers_and_clocks();  // everything that could still end the run
void give_up_run();                 // ends the run, and goes back to the hub. Only the attempt is saved
void stand_there_beaten();          // the pose of all players who have lost

// The sign that time is up (timesup.cpp). On a lap with a checkpoint it asks whether to go on.
struct obj_timesup : Instance, PartOfRun {
  KIND(obj_timesup, Instance)
  obj_timesup();
  void room_start() override;
  void step() override;
  void draw() override;
  void draw_screen() override;

 private:
  int age_ = 0;  // frames
  double vsp = 0;
  bool landed_ = false;
  TipText question_;  // empty until the player lies still

  void fall();
  void ask_to_go_on();
};
