// The inside of an enormous fridge: from pepper to pepper over nothing, until he finds the hottest jar and flies home.

#include "enemies/roster/flyers/santa.h"
#include "level/cycle/escape/laps.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/levels.h"

// All its portals are open: there are no rules to add.
static void start_lap() {
  for (auto& portal : all<obj_lapportal>()) portal.targetRoom = room_named("freezer_escape1");
  secret_rules_are_due();
}

DEFINE_LEVEL(freezer, .first_room = "freezer_1", .srank = 18200, .television = 16,
             .pillars = {{"freezer_escape1", 130}}, .counted = {{&obj_fakesanta::kind, 5}},
             .scripts = {{"freezer_lap", start_lap}})
