#pragma once
// What a hit throws off the player, and a rule that can take the place of all that a hit does.

#include "engine/world.h"

struct obj_player;

// Throws off the suit, barrel, hen or dustbin of the player's form, in pieces.
void throw_off_costume(obj_player& player);

// What a hit does while `global.kungfu` is on, in place of all that it usually does. Only the attic has such a rule,
// and writes it here when the program starts; without the attic this stays empty.
inline void (*take_kungfu_blow)(obj_player& player, const Instance& source) = nullptr;
