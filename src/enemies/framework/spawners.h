#pragma once
// Where enemies come from.

#include <utility>
#include <vector>

#include "enemies/framework/baddie.h"

// Keeps one enemy of its kind in the room.
struct obj_baddiespawner : Instance {
  KIND(obj_baddiespawner, Instance)
  FIELDS(content, countdown)
  Kind* content = nullptr;
  int countdown = 50;
};

// Shuts the gates and sends its waves.
struct obj_arenaspawn : Instance {
  KIND(obj_arenaspawn, Instance)
  int state = states::normal;  // wavestart and wavefight while a wave is on
  int wave = 0;
  std::vector<std::pair<int, Ref<obj_baddie>>> baddielist;  // by wave
};

// Drops stunned enemies near the player in hard mode.
struct obj_hardmode_ghost : Instance {
  KIND(obj_hardmode_ghost, Instance)
};
