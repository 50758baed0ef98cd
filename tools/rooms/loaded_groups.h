#pragma once

#include <set>
#include <string>

#include "level/cycle/levels.h"

// The texture groups that are loaded in a level.
class LoadedGroups {
 public:
  void expect_groups_of(const Level& level);  // the prankster's pictures are among them while he is played
  // Throws if a picture of another group is drawn: the game would have to load it in mid-run.
  void refuse_late_pictures() const;

 private:
  std::set<std::string> groups_;
};
