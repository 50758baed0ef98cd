// A very exclusive club: nine holes, each of which opens the way on, and the ball is quicker than the golfer.

#include "level/cycle/escape/laps.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/levels.h"

static void start_minigolf_1() {
  if (!secret_rules_are_due()) return;
  secret_add(nullptr, [](obj_secretmanager&) { secret_open_portal(0); });
}

static void start_minigolf_lap() {
  for (auto& portal : all<obj_lapportal>()) portal.targetRoom = room_named("minigolf_8");
}

DEFINE_LEVEL(minigolf, .first_room = "minigolf_1", .srank = 23000, .television = 12, .pillars = {{"minigolf_8", 130}},
             .scripts = {{"minigolf_1", start_minigolf_1}, {"minigolf_lap", start_minigolf_lap}})
