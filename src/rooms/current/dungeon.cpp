// "Deep Cellar": down past the sauce vats of a prison for food, and up again in one jump.

#include "level/cycle/finds/secrets.h"
#include "level/cycle/levels.h"
#include "level/objects/hazards/machines.h"
#include "menus/achievements/rules.h"
#include "sprites.h"

static void start_dungeon_1() {
  if (begin_secret_rules()) secret_open_always(0);
}

// ---- Achievements -------------------------------------------------------------------------------

static SheetOfDeeds dungeon_deeds() {
  using enum Notice;
  return {spr_achievement_dungeon,
          {{0, end_without("dun1hurt", {burnt_by_sauce})},
           {1, at_once({super_jump_ended, both(in_pizza_time, tells_at_least(0, 120))})},
           {2, end_without("dun3hurt", hurt_by({obj_pizzacutter2::kind}))}}};
}

DEFINE_LEVEL(dungeon, .first_room = "dungeon_1", .srank = 18500, .television = 4,
             .music = {"event:/music/w1/dungeon", "event:/music/w1/dungeonsecret"},
             .pillars = {{"dungeon_10", 130}}, .deeds = dungeon_deeds,
             .scripts = {{"dungeon_1", start_dungeon_1}})
