// Last orders at a house where a horse takes every bet: a race or a clock to a room, and the street home over the roofs.

#include "level/cycle/escape/laps.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/levels.h"
#include "level/objects/blocks/bottles.h"
#include "level/objects/blocks/timedgate.h"

// No room numbers a portal or shuts one, so all three are open from the start.
static void start_saloon() {
  if (!secret_rules_are_due()) return;
  secret_add([](obj_secretmanager& manager) { manager.touchedtriggers = 0; },
             [](obj_secretmanager& manager) {
               if (manager.touchedtriggers >= 6) secret_open_portal(0);
             });
  secret_add(nullptr, [](obj_secretmanager&) {
    if (secret_check_trigger(1)) secret_open_portal(1);
  });
}

static void start_saloon_lap() {
  for (auto& portal : all<obj_lapportal>()) portal.targetRoom = room_named("saloon_6");
}

DEFINE_LEVEL(saloon, .first_room = "saloon_1", .srank = 20000, .television = 8, .pillars = {{"saloon_6", 140}},
             .counted = {{&obj_beer::kind, 58}, {&obj_timedgateclock::kind, 9}},
             .every_room = start_saloon,
             .scripts = {{"saloon_lap", start_saloon_lap}})
