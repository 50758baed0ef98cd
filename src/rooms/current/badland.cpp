#include "level/cycle/levels.h"

DEFINE_LEVEL(badland, .first_room = "badland_1", .srank = 19500, .television = 5,
             .pillars = {{"badland_9", 140}, {"badland_10", 140}})
