// "Down the Drain": sewers full of lost delivery boys. Some of them are ninjas.

#include "enemies/roster/fighters/ninja.h"
#include "global.h"
#include "level/cycle/levels.h"
#include "menus/achievements/rules.h"
#include "sprites.h"

// Shows a wall with notes scratched into it, if the option "light backdrops" is off.
static void show_notes_on(const char* wall) {
  if (!global.optimizedbg) layer("Backgrounds_still2").sprite = sprite_named(wall);
}
static void scratch_cistern() { show_notes_on("bg_cistern_rich"); }
static void scratch_pipes() { show_notes_on("bg_pipeworks_rich"); }

// ---- Achievements -------------------------------------------------------------------------------

static SheetOfDeeds sewer_deeds() {
  using enum Notice;
  return {spr_achievement_sewer,
          {{.medal = 0, .rule = end_without("sw1_killed", anywhere({pizza_boy_killed}))},
           {.medal = 1, .rule = count_to(10, "sw2_count", parried(obj_ninja::kind))},
           {.medal = 2, .rule = end_without("sw3_count", {cheese_flung, in_pizza_time})}}};
}

DEFINE_LEVEL(sewer, .first_room = "sewer_1", .srank = 20000, .television = 14,
             .music = {.event = "event:/music/w4/sewer", .in_secrets = "event:/music/w4/sewersecret"},
             .pillars = {{.room = "sewer_8", .seconds = 90}},
             .counted = {{&obj_ninja::kind, 12}},
             .deeds = sewer_deeds,
             .scripts = {{"sewer_8", scratch_cistern},
                         {"sewer_9", scratch_cistern},
                         {"sewer_10", scratch_pipes},
                         {"sewer_11", scratch_cistern}})
