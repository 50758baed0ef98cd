// "Seaside": a beach, and a stranded ship that is a hotel now. Its captain still shells the beach.

#include "enemies/roster/set_pieces/captain.h"
#include "enemies/roster/throwers/throwers.h"
#include "enemies/roster/tricksters/treasureguy.h"
#include "frame/utilities.h"
#include "level/cycle/levels.h"
#include "level/objects/blows/bombs.h"
#include "menus/achievements/rules.h"
#include "player/core/footsteps.h"
#include "sprites.h"

// Sets up the beach level: sand for each room, the triggers that belong to the captain, and three
// deeds. The level table at the end ties these together, so a function here does nothing until
// that table names it.
static void raise_beach_sand() { instance_create_unique<obj_beachsandparticle>(0, 0); }

// In these rooms the triggers only send the captain away. Without him, they are removed.
static void prepare_captains_exit() {
  // Asked once, before the loop. The loop removes nothing but triggers, so the answer holds for
  // all of them.
  const bool captain_is_there = exists<obj_frontcanongoblin>();
  for (auto& trigger : all<obj_frontcanongoblin_trigger>()) {
    if (captain_is_there) trigger.active = true;
    else remove(trigger);
  }
}

// ---- Achievements -------------------------------------------------------------------------------

static constexpr int treasure_guys_in_level = 7;

// The count of treasure guys stands both in this rule and in the level table, so one constant
// keeps the two equal. The second condition on the notice matters: other things dug up must not
// count towards the seven.
static SheetOfDeeds plage_deeds() {
  using enum Notice;
  return {spr_achievement_beach,
          {{.medal = 0, .rule = at_once(shot_by_own(obj_canongoblin::kind, obj_canongoblinbomb::kind))},
           {.medal = 1,
            .rule = count_to(treasure_guys_in_level, "b2_count",
                             {treasure_guy_dug_up, tells(told_at::kind_dug_up, obj_treasureguy::kind)})},
           {.medal = 2, .rule = end_without("b3_hurt", hurt_by({obj_canonexplosion::kind}))}}};
}

// A new room where the triggers serve the captain's exit needs its own row in the scripts.
DEFINE_LEVEL(plage, .first_room = "plage_entrance", .srank = 23000, .television = 9,
             .music = {.event = "event:/music/w3/beach", .in_secrets = "event:/music/w3/beachsecret"},
             .pillars = {{.room = "plage_cavern2", .seconds = 140}},
             .secrets = {{.portal = 1, .needs_trigger = true, .shuts = true}, {.portal = 0, .touches = 6}},
             .counted = {{&obj_treasureguy::kind, treasure_guys_in_level}},
             .deeds = plage_deeds,
             .every_room = raise_beach_sand,
             .scripts = {{"plage_shipmain", prepare_captains_exit},
                         {"plage_cavern1", prepare_captains_exit}})
