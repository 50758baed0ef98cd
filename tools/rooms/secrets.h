#pragma once
// The secret world is a chain of the levels' secret rooms in any order, twenty in a round. Each is played with the keys
// that a run of its own level has for it, so that one line proves both. That run can name other keys for the chain:
//
//   chained beach_secret2 none*20 taunt
//   chained ruin_secret4:3 right@ruin_3      from the third round on, when metal and rats are gone
//
// The secret world's own run plays so many rooms of the chain, whichever come:
//
//   chain 20

#include "tools/rooms/runs.h"

std::string way_through(Room secret);  // keys until the player leaves it; throws if no run comes there

// Plays a room as the secret world enters it after so many rounds. Needs an empty folder for the saves.
Leg play_secret(Room secret, int rounds_before);
