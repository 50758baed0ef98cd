#include "level/cycle/levels.h"

DEFINE_LEVEL(kidsparty, .first_room = "kidsparty_1", .srank = 22000, .television = 18,
             .pillars = {{"kidsparty_dara", 180}})
