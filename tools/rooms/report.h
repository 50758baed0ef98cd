#pragma once
// What `tools/room play` tells of a run. All give back whether it has worked.

#include <string>

#include "tools/rooms/runs.h"

// Its figures, room by room, as far as its first `lines`. It asks "what if" in copies of this process.
bool print_figures(const PlayedRun& run, std::size_t lines);

// Of the last of these lines: its whole room with his way drawn in (.png), or his numbers frame by frame (.txt).
bool show_line(const PlayedRun& run, std::size_t lines, const std::string& file);

void print_enemies(const std::string& level);  // each kind's share

// How often he is hidden at full speed, room by room. The picture, if one is named, shows when.
void print_sight(const PlayedRun& run, const std::string& picture);

// How loud band and effects are, and the ten effects of which most is heard.
void print_sound(const PlayedRun& run);
