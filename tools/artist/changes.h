#pragma once
// Draws only what has changed since the last build.

#include <string>
#include <vector>

#include "script.h"

struct Changes {
  std::vector<std::string> drawn;   // sprites
  std::vector<std::string> packed;  // pages
};

// Draws the sprites that have changed since the last time, and packs their pages into the folder `pictures`. The files
// are the same as if everything was drawn.
Changes draw_changes(const std::string& art, const std::string& pictures);
