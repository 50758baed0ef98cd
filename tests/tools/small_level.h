#pragma once

#include "level/cycle/levels.h"

// A level of one room, which needs nothing but a gate and a pillar
inline const Level small_level = {
    .key = "small",
    .first_room = "small",
    .pillars = {{.room = "small", .seconds = 60}},
    .holds = {.toppins = false, .treasures = 0, .laps = 0, .secrets = 0, .pumpkins = 0, .first_enemy = false}};
