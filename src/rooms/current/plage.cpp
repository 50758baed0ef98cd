#include "level/cycle/levels.h"

DEFINE_LEVEL(plage, .first_room = "plage_entrance", .srank = 23000, .television = 9,
             .pillars = {{"plage_cavern2", 140}})
