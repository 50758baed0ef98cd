#include "level/cycle/levels.h"

DEFINE_LEVEL(minigolf, .first_room = "minigolf_1", .srank = 23000, .television = 12, .pillars = {{"minigolf_8", 180}})
