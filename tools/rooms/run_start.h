#pragma once
// How a played run begins. `begin_run` (runs.h) puts these steps together.

#include "engine/input.h"
#include "tools/rooms/late_pages.h"

// Seeds `chance` anew in each room and each frame, so that play does not depend on what was drawn before. Also notes
// the texture groups that are loaded.
struct RunCompanion : Instance {
  KIND(RunCompanion, Instance)
  int frames_here = 0;
  TextureGroups loaded;

  RunCompanion() {
    persistent = true;
    visible = false;
  }
  void room_start() override;
  void room_end() override;
  void begin_step() override;
};

void step_with(const input::Snapshot& held);  // plays a frame with these keys
void go_in(const Level& level);               // enters the level by its gate, before which the player stands
