#pragma once
// The secret world leads through the secret rooms of all levels in any order. Each is played with the keys that a run
// of its own level has for it, so that one line proves both.

#include "tools/rooms/runs.h"

std::string way_through(Room secret);  // keys until the player leaves it; throws if no run comes there

// Plays a room as the secret world enters it, in round 0 or later. Needs an empty folder for the saves.
Leg play_secret(Room secret, int round);
