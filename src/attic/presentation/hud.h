#pragma once
// What once appeared on the screen, or on its television. Today only a room that places these things shows them.

#include "presentation/hud/television.h"

// Pushes its prompts to the television once a run, as soon as its condition holds.
struct obj_tvtrigger : Instance {
  KIND(obj_tvtrigger, Instance)
  std::vector<tv_prompt> prompt_array;
  std::function<bool(obj_tvtrigger&)> prompt_condition;  // by default: a player touches it
  void create() override;
  void room_start() override;
  void step() override;
};

// Television noise in the place of a boss's health.
struct obj_bosshealth : Instance {
  KIND(obj_bosshealth, Instance)
  void create() override;
};

// The chef's face, which looks in at the lower right corner.
struct obj_Ovavazuz : Instance {
  KIND(obj_Ovavazuz, Instance)
  bool up = true;  // false: it goes again
  double Oy = 0;   // height of its visible part, in pixels
  void create() override;
  void alarm(int which) override;
  void step() override;
  void draw() override {}
  void draw_screen() override;
};
