// "Old Stones": an ancient monument. The way leads across its lawns, through the dig and the temple, and over the
// aqueduct to the last whole column.

#include "enemies/framework/spawners.h"
#include "global.h"
#include "level/cycle/levels.h"
#include "level/objects/blows/bombs.h"
#include "level/objects/movers/crumbling_platform.h"
#include "menus/achievements/rules.h"
#include "sprites.h"
#include "transformations/small_bomb.h"

// The goblins' raid begins with pizza time. The throwers, whose bombs the player uses, are there only before it.
static void choose_goblins() {
  if (global.panic) {
    for (auto& thrower : all<obj_noisebombspawner>()) remove(thrower);
  } else {
    for (auto& raid : all<obj_spawner_goblinraid>()) remove(raid);
  }
}

// In pizza time, the cheese between the columns is gone. What lies beyond the last column stays.
static void clear_colonnade() {
  constexpr double last_column = 98 * cell;
  if (!global.panic) return;
  for (auto& cheese : all<obj_destructibleplatform>())
    if (cheese.x < last_column) remove(cheese);
}

// ---- Achievements -------------------------------------------------------------------------------

static SheetOfDeeds ruin_deeds() {
  using enum Notice;
  return {spr_achievement_ruin,
          {{.medal = 0, .rule = end_without("ruin1hurt", hurt_by({obj_canonexplosion::kind}))},
           {.medal = 1, .rule = at_once({rat_blown_up_by_enemy})},
           // The level has fewer blocks of cheese, but they form again
           {.medal = 2, .rule = count_to(350, "ruin3count", {cheese_block_crumbled})}}};
}

DEFINE_LEVEL(ruin, .first_room = "ruin_1", .srank = 17000, .television = 3,
             .music = {.event = "event:/music/w1/ruin",
                       .in_secrets = "event:/music/w1/ruinsecret",
                       .states = {{"ruin_1", 0}, {"ruin_5", 0}, {"ruin_6", 1}}},
             .pillars = {{.room = "ruin_13", .seconds = 200}},
             .secrets = {{.portal = 0}},
             .counted = {{&obj_destructibleplatform::kind, 200}},
             .deeds = ruin_deeds,
             .every_room = choose_goblins,
             .scripts = {{"ruin_6", clear_colonnade}})
