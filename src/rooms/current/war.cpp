// Two armies of peas, and one shotgun that starts a kitchen timer: the whole level is the escape.

#include "level/cycle/levels.h"

// Blocks hide its secret portals, which stand open; its terminals, doors and clock need no script.
DEFINE_LEVEL(war, .first_room = "war_1", .srank = 21500, .television = 19, .lap_keeps_shotgun = true)
