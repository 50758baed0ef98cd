#pragma once

#include "engine/world.h"
#include "level/cycle/run/run.h"
#include "presentation/hud/tips.h"

struct obj_player;

// Called when the player is caught or a clock has run out. Goes to the sign "time is up", unless the run has its rank.
void lose_the_escape();
void remove_pursuers_and_clocks();  // everything that could still end the run
void give_up_run();                 // ends the run, and goes back to the hub. Only the attempt is saved
void stand_there_beaten();          // the pose of all players who have lost

// The sign that time is up (timesup.cpp). On a lap with a checkpoint it asks whether to go on.
struct obj_timesup : Instance, PartOfRun {
  KIND(obj_timesup, Instance)
  double vsp = 0;

  obj_timesup();
  void room_start() override;
  void step() override;
  void draw() override;
  void draw_screen() override;

 private:
  int age_ = 0;  // frames
  bool landed_ = false;
  TipText question_;  // empty until the player lies still

  void fall();
  void ask_to_go_on();
};

// ---- Back into the hub (back_to_hub.cpp) ---------------------------------------------------------

// A fade to black, after which the player drops back into the hub.
struct obj_backtohub_fadeout : Instance, PartOfRun {
  KIND(obj_backtohub_fadeout, Instance)
  double fadealpha = 0;
  bool darkens = true;            // the hub comes after that
  bool player_is_placed = false;  // where his fall begins

  obj_backtohub_fadeout() {
    persistent = true;
    depth = -550;
  }
  void create() override;
  void step() override;
  void draw() override {}
  void draw_screen() override;

 private:
  void darken();    // then changes the room
  void brighten();  // while the player drops in
};

// Lets the player fall onto `backtohubstartx`, `backtohubstarty` from far above.
void drop_into_hub(obj_player& player);
