#include "level/cycle/levels.h"

DEFINE_LEVEL(chateau, .first_room = "chateau_1", .srank = 18000, .television = 17, .pillars = {{"chateau_9", 180}})
