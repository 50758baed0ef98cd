#pragma once
// Measures, by the pictures of a played run, whether the player can be seen at full speed.

#include <functional>
#include <string>
#include <vector>

#include "engine/draw.h"
#include "tools/rooms/run_files.h"

// The frames of a room in which the player is fast
struct FastFrames {
  std::string room;
  int fast = 0;
  int hidden = 0;  // those in which less than half of him is seen
};
// Looks at every `one_in`th fast frame. `show_hidden` gets a picture of each in which the player is hidden. Throws a
// std::runtime_error if the run breaks.
std::vector<FastFrames> sight_in(const PlayedRun& run, int one_in,
                                 const std::function<void(const draw::Pixels&)>& show_hidden = {});
FastFrames sum_of(const std::vector<FastFrames>& rooms);
