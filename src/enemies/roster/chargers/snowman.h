#pragma once

#include "enemies/framework/baddie.h"

// A snowman that runs from wall to wall and over every edge, and hurts players in its way. It takes no notice of them.
struct obj_snowman : obj_baddie {
  KIND(obj_snowman, obj_baddie)
  void run_state() override;
  void decide() override;
  void charge() override;
  void alarm(int which) override;
  void leave_remains() override;
};
