#pragma once
// What is dangerous in each fight, for tests/bosses/fighter.h.

#include "tests/bosses/fighter.h"

extern const Manners painter;
extern const Manners gunslinger;
extern const Manners prankster;
extern const Manners copycat;
