#include "level/cycle/levels.h"

DEFINE_LEVEL(farm, .first_room = "farm_2", .srank = 19000, .television = 7, .pillars = {{"farm_12", 180}})
