#include "level/cycle/levels.h"

DEFINE_LEVEL(industrial, .first_room = "industrial_1", .srank = 20000, .television = 15,
             .pillars = {{"industrial_5", 120}})
