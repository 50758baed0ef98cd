#pragma once
// Records runs of the game and plays them back. A recording holds the player's files as they were at the
// start, the seed, the date, and the input of every frame. Played back, it gives the same run to the last
// field; if it does not, the log says from which second on.

#include "engine/files.h"
#include "engine/input.h"

namespace replay {

// Both throw a std::runtime_error.
void record(const files::Path& file);  // from now on, beginning with a new seed
void play(const files::Path& file);    // leaves the player's own files alone
const std::string& fault();  // why the recording is incomplete; empty if it is not. It is also logged at once

// The input for the next frame: the person's, or that of the run which is played.
input::Snapshot next(const input::Snapshot& person);
void stop();  // neither records nor plays from now on
bool over();  // the run which is played has no further frame

}  // namespace replay
