#include "level/cycle/levels.h"

DEFINE_LEVEL(secretworld, .first_room = "secret_entrance", .srank = 38000,
             .holds = {.toppins = false, .treasures = 0, .laps = 0, .secrets = 0, .pumpkins = 0, .first_enemy = false})
