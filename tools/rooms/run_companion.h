#pragma once

#include "tools/rooms/loaded_groups.h"

// Comes along through all rooms of a played run. Seeds `chance` anew in each room and each frame, so that play does not
// depend on what was drawn before.
struct RunCompanion : Instance {
  KIND(RunCompanion, Instance)
  LoadedGroups loaded;  // in the level that is played
  RunCompanion();
  void enter(const Level& level);  // leads the player through the level's gate, before which he stands
  void room_start() override;
  void room_end() override;
  void begin_step() override;

 private:
  int frames_here = 0;
};
