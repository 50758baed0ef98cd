#include "level/cycle/levels.h"

DEFINE_LEVEL(space, .first_room = "space_1", .srank = 20000, .television = 11, .pillars = {{"space_9", 180}})
