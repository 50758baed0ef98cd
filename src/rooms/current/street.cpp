#include "level/cycle/levels.h"

DEFINE_LEVEL(street, .first_room = "street_intro", .srank = 20000, .television = 13,
             .pillars = {{"street_dara", 160}})
