#include "level/cycle/levels.h"

DEFINE_LEVEL(freezer, .first_room = "freezer_1", .srank = 18200, .television = 16,
             .pillars = {{"freezer_escape1", 180}})
