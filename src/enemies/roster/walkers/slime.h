#pragma once

#include "enemies/framework/baddie.h"

// The plainest enemy there is. `zurazi` is a special one in the hub, who can be killed only once in a save.
struct obj_cheeseslime : obj_baddie {
  KIND(obj_cheeseslime, obj_baddie)
  FIELDS(zurazi)
  static constexpr int leaps_on = 11;  // the frame of its rage in which it leaps
  bool zurazi = false;

  void room_start() override;
  void leave_remains() override;
  void run_state() override;
  void rage() override;
};
