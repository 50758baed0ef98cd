#pragma once
// A shell game against the clock. The prankster is in one of five boxes, and four copies of him are in the others. He
// has to be hit 20 times: `global.boxhp` counts down.
//
// Each round `global.boxlist` is shuffled. It holds the names of the boxes, "box1" to "box5": the prankster is in the
// first of them, his first copy in the second, and so on.

#include <string>

#include "engine/fields.h"
#include "engine/world.h"

struct obj_presentbox : Instance {
  KIND(obj_presentbox, Instance)
  FIELDS(box)
  static constexpr int boxes = 5;
  int box = 1;        // its number, from 1 on
  int character = 0;  // the number of the figure in it: 0 is the prankster, 1 to 4 are his copies

  void create() override;
  std::string complaint() const override { return box < 1 || box > boxes ? "has a box outside 1 to 5" : ""; }
  void room_start() override;
  void step() override;
  void destroyed() override;
  bool is_shut() const { return phase == shut; }

 private:
  enum Phase { shut, comes_up, open, goes_down } phase = shut;
  int getout = 400;   // while it is shut: frames until the figure comes up
  int outtime = 200;  // while it is open: frames until the figure goes down
  void enter(Phase next, Sprite look) { phase = next; show(look); }
  void wait();
  void show_figure();
  void take_hit();
  void begin_round();
};
