// A surprise party for somebody who wants none. Whoever is seen is hunted, until he has opened his present.

#include "global.h"
#include "level/cycle/escape/laps.h"
#include "level/cycle/levels.h"

static void start_party() {
  global.pepanimatronic = true;
  for (auto& portal : all<obj_lapportal>()) portal.targetRoom = room_named("kidsparty_dara");
}

DEFINE_LEVEL(kidsparty, .first_room = "kidsparty_1", .srank = 22000, .television = 18,
             .pillars = {{"kidsparty_dara", 180}}, .every_room = start_party)
