#pragma once
// Pictures laid side by side: nobody can judge speed from one.

#include <string>
#include <vector>

#include "engine/draw.h"
#include "tools/rooms/runs.h"

draw::Pixels side_by_side(const std::vector<draw::Pixels>& parts, int columns);  // all of one size

// What a player sees of a run, twice a second, with room and time below. What does not fit into `film.png` goes on in
// film-2.png.
void save_film(const PlayedRun& run, const std::string& file);
