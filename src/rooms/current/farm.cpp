// The farm that vegetables run, on the day of its show. He has their prize hen on his hat.

#include "global.h"
#include "level/cycle/escape/laps.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/levels.h"
#include "level/objects/movers/launchers.h"
#include "transformations/hen.h"

// Nobody climbs a wall with a hen: the way back is run without her, and the pad that takes her points the other way.
static void start_any() {
  if (!global.panic) return;
  destroy_all<obj_well>();
  destroy_all<obj_dashpad>();
}

// Blocks hide all three portals; what is left of the rule is that they stand open.
static void start_farm_2() {
  for (auto& portal : all<obj_lapportal>()) portal.targetRoom = room_named("farm_12");
  if (secret_rules_are_due()) secret_add(nullptr, [](obj_secretmanager&) { secret_open_portal(0); });
}

static void start_cube() { global.roommessage = "DESTROYER OF CUBE"; }

DEFINE_LEVEL(farm, .first_room = "farm_2", .srank = 19000, .television = 7, .pillars = {{"farm_12", 90}},
             .every_room = start_any, .scripts = {{"farm_2", start_farm_2}, {"farm_cube", start_cube}})
