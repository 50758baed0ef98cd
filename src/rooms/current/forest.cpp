#include "level/cycle/levels.h"

DEFINE_LEVEL(forest, .first_room = "forest_1", .srank = 19000, .television = 10, .pillars = {{"forest_dara", 180}})
