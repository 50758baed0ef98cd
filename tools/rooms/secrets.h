#pragma once
// Plays the secret world: a chain of the levels' secret rooms in random order, twenty in a round. Each is played with
// the keys that a run of its own level has for it.

#include "engine/room.h"
#include "tools/rooms/runs.h"

// Waits until the player has come out of the portal, and returns the line that leads him through his new room. It has
// the place of the line "chain". Throws a std::runtime_error if no run of a level comes to that room.
RunLine next_in_chain(const RunLine& chain);

// Plays a room as the secret world enters it in this round, from 1 on. Needs an empty folder for the saves.
Leg play_secret(Room secret, int round);
