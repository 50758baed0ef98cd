#pragma once

#include "enemies/framework/baddie.h"

// Runs from wall to wall and over every edge, and never does anything else.
struct obj_snowman : obj_baddie {
  KIND(obj_snowman, obj_baddie)
  void run_state() override;
  void decide() override;
  void charge() override;
  void alarm(int which) override;
  void leave_remains() override;
};
