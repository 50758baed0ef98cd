#pragma once
// Records runs of the game and plays them back. A recording holds the player's files as they were at the
// start, the seed, the date, and the input of every frame. Played back, it gives the same run to the last
// field; if it does not, the log says from which second on.

#include <string>

#include "engine/files.h"
#include "engine/input.h"

namespace replay {

// These two throw a std::runtime_error if the file cannot be used.
void record(const files::Path& file);  // from now on, beginning with a new seed
void play(const files::Path& file);    // leaves the player's own files alone
void stop();                           // ends the recording or the playback

// Returns the input for the next frame: the person's, which is also recorded, or that of the run which is played.
input::Snapshot next(const input::Snapshot& person);
bool over();                 // the run which is played has no further frame
const std::string& fault();  // why the recording is incomplete, as in the log; empty if it is whole
std::string first_line();    // of every recording, for tests that write one themselves

}  // namespace replay
