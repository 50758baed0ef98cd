// A factory that packs one pea: in as a parcel, from belt to belt and press to press, and home over the roofs.

#include "enemies/roster/fighters/robot.h"
#include "level/cycle/escape/laps.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/levels.h"

// Blocks hide all three portals; what is left of the rule is that they stand open.
static void start_hall() {
  for (auto& portal : all<obj_lapportal>()) portal.targetRoom = room_named("industrial_5");
  if (secret_rules_are_due()) secret_add(nullptr, [](obj_secretmanager&) { secret_open_portal(0); });
}

DEFINE_LEVEL(industrial, .first_room = "industrial_1", .srank = 20000, .television = 15,
             .pillars = {{"industrial_5", 120}}, .counted = {{&obj_robot::kind, 31}},
             .every_room = start_hall)
