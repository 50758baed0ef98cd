#pragma once
// A run written down: the player's files as they were at its start, seed, date, and every frame's input.
// Played back it is the same run, to the last field; where it is not, the log names the second.

#include "engine/files.h"
#include "engine/input.h"

namespace replay {

// Both throw a std::runtime_error.
void record(const files::Path& file);  // from now on, beginning with a new seed
void play(const files::Path& file);    // leaves the player's own files alone
const std::string& fault();  // why the run that is written down is not whole, or nothing. The log has heard it at once

// What the coming frame gets: the person's input, or that of the run which is played.
input::Snapshot next(const input::Snapshot& person);
void stop();  // neither records nor plays from now on
bool over();  // the run which is played has no further frame

}  // namespace replay
