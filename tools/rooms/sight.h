#pragma once
// Measures, by the pictures of a played run, whether the player can be seen at full speed.

#include "engine/draw.h"
#include "tools/rooms/runs.h"

// The share of the player's figure that can be seen, from 0 to 1: neither covered nor lost in the dark. The score and
// the television, which hang over the picture, do not count.
double share_seen(obj_player1& player);

// The frames of a room in which the player is fast
struct FastFrames {
  std::string room;
  int fast = 0;
  int hidden = 0;  // those in which less than half of him is seen
};
// Looks at one in so many fast frames. `show_hidden` gets a picture of each in which the player is hidden.
std::vector<FastFrames> sight_in(const PlayedRun& run, int one_in = 1,
                                 const std::function<void(const draw::Pixels&)>& show_hidden = {});
FastFrames sum_of(const std::vector<FastFrames>& rooms);
