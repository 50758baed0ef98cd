// A very exclusive club: nine holes, each of which opens the way on, and the ball is quicker than the golfer.

#include "level/cycle/escape/laps.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/levels.h"

static void start_club() {
  for (auto& portal : all<obj_lapportal>()) portal.targetRoom = room_named("minigolf_8");
  if (!secret_rules_are_due()) return;
  secret_add(nullptr, [](obj_secretmanager&) { secret_open_portal(0); });
  secret_add(nullptr, [](obj_secretmanager&) {
    if (secret_check_trigger(1)) secret_open_portal(1);
  });
}

DEFINE_LEVEL(minigolf, .first_room = "minigolf_1", .srank = 23000, .television = 12, .pillars = {{"minigolf_8", 100}},
             .scripts = {{"minigolf_1", start_club}, {"minigolf_lap", start_club}})
