#include "level/cycle/levels.h"

DEFINE_LEVEL(ruin, .first_room = "ruin_1", .srank = 17000, .television = 3, .pillars = {{"ruin_13", 180}})
