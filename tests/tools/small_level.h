#pragma once
// For tests of the level checker: a level to check, and a look at the first fault that is found

#include "level/cycle/levels.h"
#include "tools/checker/check.h"

// A level of one room, which needs nothing but a gate and a pillar
inline const Level small_level = {
    .key = "small",
    .first_room = "small",
    .pillars = {{.room = "small", .seconds = 60}},
    .holds = {.toppins = false, .treasures = 0, .laps = 0, .secrets = 0, .pumpkins = 0, .first_enemy = false}};

// Whether the first fault ends with this text or, for a null pointer, whether there is no fault
inline bool first_fault_ends_with(const Faults& faults, const char* text) {
  if (!text) return faults.empty();
  return !faults.empty() && faults[0].ends_with(text);
}
