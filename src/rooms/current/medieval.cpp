#include "level/cycle/levels.h"

DEFINE_LEVEL(medieval, .first_room = "medieval_1", .srank = 20000, .television = 2, .pillars = {{"medieval_10", 180}})
