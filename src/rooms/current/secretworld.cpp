// The secret world, the back of the stage where all secret doors come out: a chain through the secret rooms of every
// level.

#include "level/cycle/levels.h"
#include "rooms/current/tower.h"

DEFINE_LEVEL(secretworld, .first_room = "secret_entrance", .has_caption = false, .srank = 38000,
             .music = {.event = "event:/music/secretworld"},
             .holds = {.toppins = false, .treasures = 0, .secrets = 0, .pumpkins = 0},
             .scripts = {{"secret_entrance", bury_doors}})
