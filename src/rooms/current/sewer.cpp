#include "level/cycle/levels.h"

DEFINE_LEVEL(sewer, .first_room = "sewer_1", .srank = 20000, .television = 14, .pillars = {{"sewer_8", 180}})
