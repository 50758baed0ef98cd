#pragma once

#include "engine/world.h"
#include "level/cycle/run/run.h"
#include "presentation/hud/tips.h"

struct obj_player;

// Caught, or a clock has run out: off to the sign, at once. Too late once the run has its rank.
void lose_the_escape();
void remove_pursuers();  // every chaser, and every clock that could still end the run

// The sign that says so. On a lap with a checkpoint it asks whether to go on.
struct obj_timesup : Instance, PartOfRun {
  KIND(obj_timesup, Instance)
  double vsp = 0;

  obj_timesup();
  void room_start() override;
  void step() override;
  void draw() override;
  void draw_screen() override;

 private:
  int age_ = 0;
  bool landed_ = false;
  TipText question_;  // empty until the player lies still

  void fall();
  void ask();
};

// Black, and the player drops back into the hub.
struct obj_backtohub_fadeout : Instance, PartOfRun {
  KIND(obj_backtohub_fadeout, Instance)
  double fadealpha = 0;
  bool fadein = true;       // it gets darker, the hub is still to come
  bool pos_player = false;  // he has been put where he falls from

  obj_backtohub_fadeout() { persistent = true, depth = -550; }
  void create() override;
  void step() override;
  void draw() override {}
  void draw_screen() override;
};

// Lets him fall onto `backtohubstartx`, `backtohubstarty` from far above.
void drop_into_hub(obj_player& player);
