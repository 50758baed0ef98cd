#include "level/cycle/levels.h"

DEFINE_LEVEL(graveyard, .first_room = "graveyard_1", .srank = 20500, .television = 6,
             .pillars = {{"graveyard_9", 110}})
