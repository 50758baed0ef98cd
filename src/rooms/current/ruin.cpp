// The monument: across its lawns, through the dig and the temple, and over the aqueduct to the last whole column.

#include "enemies/framework/spawners.h"
#include "global.h"
#include "level/cycle/escape/laps.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/levels.h"
#include "level/objects/movers/platforms.h"
#include "transformations/small_bomb.h"

static void start_ruin_1() {
  for (auto& portal : all<obj_lapportal>()) portal.targetRoom = room_named("ruin_13");
  if (!secret_rules_are_due()) return;
  secret_add(nullptr, [](obj_secretmanager&) { secret_open_portal(0); });  // the walls before them hide them
}

// The raid comes with pizza time, and nobody stays to throw him anything.
static void start_ruin() {
  if (global.panic) {
    for (auto& thrower : all<obj_noisebombspawner>()) remove(thrower);
  } else {
    for (auto& bombs : all<obj_spawner_goblinraid>()) remove(bombs);
  }
}

// What lay between the columns, the raid has eaten.
static void start_ruin_6() {
  if (!global.panic) return;
  for (auto& cheese : all<obj_destructibleplatform>())
    if (cheese.x < 98 * 32) remove(cheese);
}

DEFINE_LEVEL(ruin, .first_room = "ruin_1", .srank = 17000, .television = 3, .pillars = {{"ruin_13", 200}},
             .counted = {{&obj_destructibleplatform::kind, 200}}, .every_room = start_ruin,
             .scripts = {{"ruin_1", start_ruin_1}, {"ruin_6", start_ruin_6}})
