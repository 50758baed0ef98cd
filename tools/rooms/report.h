#pragma once
// Plays runs for `tools/room`, and prints what they show. A result says whether the run has worked.

#include <string>

#include "tools/rooms/runs.h"

// Prints the figures of the run's first `lines`, room by room, and how else each could be played (trials.h).
bool print_figures(const PlayedRun& run, std::size_t lines);

// Shows the line with this number, from 1 on: the player's way in a picture (.png), or his numbers by frame (.txt).
bool show_line(const PlayedRun& run, std::size_t number, const std::string& file);

void print_enemies(const std::string& level);  // each kind's share of all enemies in the level

// How often the player is hidden at full speed, room by room. The picture, if named, shows those moments.
void print_sight(const PlayedRun& run, const std::string& picture);

// How loud the music and the effects are, and the ten effects that are heard most.
void print_sound(const PlayedRun& run);

// ---- Shared by the reports ---------------------------------------------------------------------

bool print_misses(const PlayedRun& run, const std::vector<Leg>& legs);  // prints what `misses` finds

constexpr double seconds_of(double frames) { return frames / 60; }

// The mean speed over the fifth of a second around this moment. It hides the short stop of a hit.
double speed_at(const Leg& leg, std::size_t moment);
