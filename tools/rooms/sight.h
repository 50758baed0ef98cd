#pragma once
// Does one see him at full speed? Told from what is drawn of a played run.

#include "engine/draw.h"
#include "tools/rooms/runs.h"

// How much of his pose reaches the eye, from 0 to 1: not what lies under something, nor is white from a hit, nor is
// lost in the dark. Score and television do not count, which hang over the picture.
double share_seen(obj_player1& player);

// Of the frames of a room in which he is fast
struct FastFrames {
  std::string room;
  int fast = 0;
  int hidden = 0;  // less than half of him is seen
};
// Looks at one in so many of them; `hidden` is shown him and what is round him whenever that hides him.
std::vector<FastFrames> sight_in(const PlayedRun& run, int one_in = 1,
                                 const std::function<void(const draw::Pixels&)>& hidden = {});
FastFrames sum_of(const std::vector<FastFrames>& rooms);
