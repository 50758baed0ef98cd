#pragma once

#include <set>
#include <string>

#include "level/cycle/levels.h"

// The texture groups that are loaded in a level.
class LoadedGroups {
 public:
  void enter(const Level& level);  // with the player as he is now
  // Throws if a picture of another group is drawn: the game would have to load it in mid-run.
  void refuse_late_pictures() const;

 private:
  std::set<std::string> groups_;
};
