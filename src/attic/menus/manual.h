#pragma once
// The manual of the older title screen, and two buttons beside it.

#include "engine/world.h"

// The manual, a page at a time.
struct obj_manual : Instance {
  KIND(obj_manual, Instance)
  int page = 0;
  void create() override { depth = -500; }
  void step() override;
  void draw() override {}
  void draw_screen() override;
};

// Two buttons that only show whether they are selected.
struct obj_retry : Instance {
  KIND(obj_retry, Instance)
  bool selected = true;
  void create() override;
  void step() override;
};
struct obj_exit : Instance {
  KIND(obj_exit, Instance)
  bool selected = false;
  void create() override;
  void step() override;
};
