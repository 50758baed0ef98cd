#pragma once

#include <string>
#include <vector>

#include "script.h"

struct Changes {
  std::vector<std::string> drawn;   // sprites
  std::vector<std::string> packed;  // pages
};

// Draws what has changed since the last time, and packs the pages on which it lies. Gives the same files as
// drawing all of it.
Changes draw_changes(const std::string& art, const std::string& folder);
