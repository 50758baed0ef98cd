#pragma once
// Shows a run in pictures that lie side by side, since one picture shows no speed.

#include <string>
#include <vector>

#include "engine/draw.h"
#include "tools/rooms/runs.h"

draw::Pixels side_by_side(const std::vector<draw::Pixels>& pictures, int columns);  // all of one size

// Saves two pictures a second, with room and time below. What does not fit into film.png goes on in film-2.png. Prints
// what is wrong with the run, and returns whether it works.
bool save_film(const PlayedRun& run, const std::string& file);
