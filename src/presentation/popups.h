#pragma once
// Numbers and words that come up for a moment.

#include <string>

#include "engine/world.h"

struct obj_combotitle : Instance {
  KIND(obj_combotitle, Instance)
  int title = 0;  // a fifth of the combo
  obj_combotitle() { persistent = true; }
};

// Pays out a combo that has ended.
struct obj_comboend : Instance {
  KIND(obj_comboend, Instance)
  obj_comboend() { persistent = true; }
};

struct obj_smallnumber : Instance {
  KIND(obj_smallnumber, Instance)
  std::string number;
  bool negative = false;
};

// Points lost, beside the score.
struct obj_negativenumber : Instance {
  KIND(obj_negativenumber, Instance)
  std::string number;
};
