// "Deep Cellar": down past the sauce vats of a prison for food, and up again in one jump.

#include "level/cycle/levels.h"
#include "level/objects/hazards/pizza_cutters.h"
#include "menus/achievements/rules.h"
#include "sprites.h"

static SheetOfDeeds dungeon_deeds() {
  using enum Notice;
  const EventTest lasts_two_seconds = tells_at_least(first_value, 120);  // the value is in frames
  return {spr_achievement_dungeon,
          {{.medal = 0, .rule = end_without("dun1hurt", {burnt_by_sauce})},
           {.medal = 1, .rule = at_once({super_jump_ended, both(in_pizza_time, lasts_two_seconds)})},
           {.medal = 2, .rule = end_without("dun3hurt", hurt_by({obj_pizzacutter2::kind}))}}};
}

DEFINE_LEVEL(dungeon, .first_room = "dungeon_1", .srank = 18500, .television = 4,
             .music = {.event = "event:/music/w1/dungeon", .in_secrets = "event:/music/w1/dungeonsecret"},
             .pillars = {{.room = "dungeon_10", .seconds = 130}},
             .secrets = {{.portal = 0}},
             .deeds = dungeon_deeds)
