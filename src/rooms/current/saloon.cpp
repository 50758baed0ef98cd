#include "level/cycle/levels.h"

DEFINE_LEVEL(saloon, .first_room = "saloon_1", .srank = 20000, .television = 8, .pillars = {{"saloon_6", 140}})
