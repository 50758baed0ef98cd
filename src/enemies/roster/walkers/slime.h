#pragma once

#include "enemies/framework/baddie.h"

// The plainest enemy there is. Only an elite attacks, or one with a ghost inside: it winds up on the spot, and leaps.
struct obj_cheeseslime : obj_baddie {
  KIND(obj_cheeseslime, obj_baddie)
  FIELDS(zurazi)
  static constexpr int leaps_on = 11;  // the frame of its attack from which it leaps
  bool zurazi = false;                 // the one in the tower, who can be killed only once in a save

  void room_start() override;
  void leave_remains() override;
  void rage() override;
  void be_steered(obj_player& ghost) override;

 private:
  bool leaps() const { return picture() >= leaps_on; }
};
