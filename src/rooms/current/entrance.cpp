// The first level: from the yard through cellars, kitchens and the long gallery to the pillar hall.

#include "level/cycle/escape/laps.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/levels.h"
#include "level/objects/blocks/blocks.h"

static void welcome() {
  // Four pillars touched for the pantry, a cracked wall before the cellar, the bell on the oven for the bakery
  if (secret_rules_are_due()) secret_add_usual_rules(4);
}

static void start_entrance_lap() {
  welcome();
  for (auto& portal : all<obj_lapportal>()) portal.targetRoom = room_named("entrance_10");
}

DEFINE_LEVEL(entrance, .first_room = "entrance_1", .srank = 16000, .television = 1, .pillars = {{"entrance_10", 110}},
             .counted = {{&obj_deadjohnparent::kind, 16}}, .room_seconds = 2,
             .scripts = {{"entrance_1", welcome}, {"entrance_lap", start_entrance_lap}})
