#pragma once
// The secret world leads through the secret rooms of all levels in any order. Each is played with the line that its own
// level's runs have for it: so one line proves it in both.

#include "tools/rooms/runs.h"

std::string way_through(Room secret);  // up to where he leaves; throws if no run comes there

// As the chain enters it, in its first round (0) or a later one. Wants an empty folder for the saves.
Leg play_secret(Room secret, int round);
