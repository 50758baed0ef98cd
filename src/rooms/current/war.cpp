#include "level/cycle/levels.h"

DEFINE_LEVEL(war, .first_room = "war_1", .srank = 21500, .television = 19, .lap_keeps_shotgun = true)
