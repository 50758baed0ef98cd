#pragma once
// The plan of an arena in earlier editions: which enemies each of its waves brings. Today's arenas have no such plan,
// so nothing calls `scr_add_wave`.

#include <map>
#include <optional>

#include "engine/fields.h"
#include "engine/world.h"

// A place where an arena's enemies would appear.
struct obj_arenaspawnpoint : Instance {
  KIND(obj_arenaspawnpoint, Instance)
  FIELDS(spawn_id)
  int spawn_id = 0;
};

struct WaveEntry {
  Kind* kind = nullptr;         // of the enemy
  std::optional<int> spawn_id;  // of the place where it appears; none: any
};
using WavePlan = std::map<std::pair<int, int>, WaveEntry>;  // by wave, and by turn in that wave

// Adds an enemy to the plan. A `random` one appears at any place, and its `spawn_id` does not count.
void scr_add_wave(WavePlan& plan, int wave, int turn, Kind& kind, bool random, int spawn_id);
