// The way out of the falling tower, from the final hallway down to the island.

#include "level/cycle/levels.h"

DEFINE_LEVEL(exit, .first_room = "tower_finalhallway", .srank = 5500,
             .music = {.event = "event:/music/finalescape"},
             .pillars = {{.room = "tower_finalhallway", .seconds = 240}},
             .holds = {.toppins = false, .treasures = 0, .secrets = 0, .pumpkins = 1, .first_enemy = false},
             .room_seconds = 8)
