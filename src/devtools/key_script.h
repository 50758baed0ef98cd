#pragma once
// Play, written down: steps of what is held and for how long, for pictures and tests.
//
//   "right+attack>2400  right+attack+jump*12  right?ground  up@tower_1"
//
// Held are keys (left right up down jump slap attack taunt start enter space home comma f5 A 1 num5 none), buttons of a
// pad that is there as long as it is named (pad, pad:face1, pad:leanright), fingers (touch:800,430), letters
// (type:editor), and the mouse, which stays where it was (mouse:8,43 click rightclick middleclick wheelup wheeldown).
// A step lasts one frame, or:
//
//   *60             so many frames
//   >2400  <300     until the player is so far right, left
//   _900   ^200     until he is so far down, up
//   @entrance_2  @  until he is in that room, in any other
//   ?mach3 ?ground  until he is in that state, stands on something

#include <functional>
#include <string>

#include "engine/input.h"

// `frame` plays one with what is held, and says whether to go on. Throws a std::runtime_error for a step
// that cannot be read, or that has waited half a minute in vain.
void play_keys(const std::string& script, const std::function<bool(const input::Snapshot&)>& frame);

int whole_number(const std::string& text);  // or throws
