#pragma once

#include <string>

#include "engine/world.h"

// The options menu.
struct obj_option : Instance {
  KIND(obj_option, Instance)
  int backbuffer = 0;  // frames in which it hears no "back"
  void create() override { depth = -99; }
};

// Asks whether to keep a change of the display, and takes it back after five seconds.
struct obj_screenconfirm : Instance {
  KIND(obj_screenconfirm, Instance)
  int savedoption = 0;       // what to go back to
  std::string section, key;  // where the new value is kept in the options text
  std::string varname;       // the field of `global` that holds it
};
