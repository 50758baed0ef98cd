// Last orders at a house where a horse takes every bet: a race or a clock to a room, and the street home over the roofs.

#include "level/cycle/escape/laps.h"
#include "level/cycle/levels.h"
#include "level/objects/blocks/bottles.h"
#include "level/objects/blocks/timedgate.h"

static void start_saloon_lap() {
  for (auto& portal : all<obj_lapportal>()) portal.targetRoom = room_named("saloon_6");
}

DEFINE_LEVEL(saloon, .first_room = "saloon_1", .srank = 20000, .television = 8, .pillars = {{"saloon_6", 130}},
             .counted = {{&obj_beer::kind, 58}, {&obj_timedgateclock::kind, 9}},
             .scripts = {{"saloon_lap", start_saloon_lap}})
