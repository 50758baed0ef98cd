#pragma once
// The manners of each boss, for the bot in tests/bosses/fighter.h

#include "tests/bosses/fighter.h"

extern const Manners painter;
extern const Manners gunslinger;
extern const Manners prankster;
extern const Manners copycat;
