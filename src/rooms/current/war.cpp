// Two armies of peas, and one shotgun that starts a kitchen timer: the whole level is the escape.

#include "global.h"
#include "level/cycle/levels.h"

static void start_home_stretch() { global.roommessage = "VANTRELL ISLAND"; }
static void start_treaty() { global.roommessage = "MORE PLACEHOLDER"; }
static void start_range() { global.roommessage = "TARGET PRATICE"; }

// Blocks hide its secret portals, which stand open; its terminals, doors and clock need no script.
DEFINE_LEVEL(war, .first_room = "war_1", .srank = 21500, .television = 19, .lap_keeps_shotgun = true,
             .scripts = {{"war_12b", start_home_stretch},
                         {"war_13", start_home_stretch},
                         {"war_lap", start_home_stretch},
                         {"war_treasure", start_treaty},
                         {"war_secret3", start_range}})
