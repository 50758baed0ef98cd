#pragma once

#include "engine/world.h"

// Where a player could be stuck for good, the game ends itself.
struct obj_softlockcrash : Instance {
  KIND(obj_softlockcrash, Instance)
};
