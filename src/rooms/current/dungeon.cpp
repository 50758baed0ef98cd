#include "level/cycle/levels.h"

DEFINE_LEVEL(dungeon, .first_room = "dungeon_1", .srank = 18500, .television = 4, .pillars = {{"dungeon_10", 180}})
