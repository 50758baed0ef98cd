// Down the drains, where everybody is still looking for number 8b. Some of them are not delivery boys.

#include "enemies/roster/fighters/ninja.h"
#include "level/cycle/escape/laps.h"
#include "level/cycle/levels.h"

static void send_laps_to_8b() {
  for (auto& portal : all<obj_lapportal>()) portal.targetRoom = room_named("sewer_8");
}

DEFINE_LEVEL(sewer, .first_room = "sewer_1", .srank = 20000, .television = 14, .pillars = {{"sewer_8", 180}},
             .counted = {{&obj_ninja::kind, 12}}, .scripts = {{"sewer_1", send_laps_to_8b}})
