#pragma once

#include <set>
#include <string>

#include "level/cycle/levels.h"

// Comes along through all rooms of a played run. Seeds `chance` anew in each room and each frame, so that play does not
// depend on what was drawn before. Also finds late pictures, which the game would have to load in mid-run.
struct RunCompanion : Instance {
  KIND(RunCompanion, Instance)
  RunCompanion();
  void enter(const Level& level);     // leads the player through the level's gate, before which he stands
  void refuse_late_pictures() const;  // throws if one is drawn
  void room_start() override;
  void room_end() override;
  void begin_step() override;

 private:
  int frames_here_ = 0;
  std::set<std::string> loaded_;  // texture groups
};
