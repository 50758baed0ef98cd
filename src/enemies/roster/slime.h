#pragma once

#include "enemies/framework/baddie.h"

// The plainest enemy there is. One in the hub is somebody else, and dies once in a save.
struct obj_cheeseslime : obj_baddie {
  KIND(obj_cheeseslime, obj_baddie)
  FIELDS(zurazi)
  bool zurazi = false;
  obj_cheeseslime() { is_controllable = true; }

  void room_start() override;
  void leave_remains() override;
  void rage() override;
};
