#pragma once
// A script of play for pictures and tests: each step says what is held, and for how long.
//
//   "right+attack>2400  right+attack+jump*12  right?ground  up@tower_1"
//
// What can be held:
//   keys      left right up down jump slap attack taunt start enter space home comma f5 A 1 num5 none
//             `attack` runs, `slap` grabs
//   a pad     pad pad:face1 pad:leanright    connected in the steps that name it
//   fingers   touch:800,430
//   letters   type:editor
//   a mouse   mouse:8,43 click rightclick middleclick wheelup wheeldown    stays where it was
// A step lasts one frame, or:
//
//   *60             so many frames
//   >2400  <300     until the player's x is at least 2400, at most 300
//   _900   ^200     until his y is at least 900, at most 200
//   @entrance_2  @  until he is in that room, in any other room
//   ?mach3 ?ground  until he is in that state, stands on something

#include <functional>
#include <string>

#include "engine/input.h"

// Plays the script. `frame` plays one frame with what is held, and returns false to stop. Throws a std::runtime_error
// for a step that cannot be read, or that has waited for half a minute of play in vain.
void play_keys(const std::string& script, const std::function<bool(const input::Snapshot&)>& frame);

// The signs that can follow the keys of a step, and say how long it lasts.
inline constexpr const char* step_signs = "*><_^@?";
