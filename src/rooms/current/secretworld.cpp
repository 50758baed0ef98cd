// The secret world, the back of the stage where all secret doors come out: a chain through the secret rooms of every
// level.

#include "level/cycle/escape/laps.h"
#include "level/cycle/levels.h"
#include "rooms/current/tower.h"

static void start_secret_entrance() {
  bury_doors();
  for (auto& portal : all<obj_lapportal>()) portal.targetRoom = current_room();
}

DEFINE_LEVEL(secretworld, .first_room = "secret_entrance", .has_caption = false, .srank = 38000,
             .music = {"event:/music/secretworld"},
             .holds = {.toppins = false, .treasures = 0, .secrets = 0, .pumpkins = 0},
             .scripts = {{"secret_entrance", start_secret_entrance}})
