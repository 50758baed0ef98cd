// "Seaside": a beach, and a stranded ship that is a hotel now. Its captain still shells the beach.

#include "enemies/roster/set_pieces/captain.h"
#include "enemies/roster/shots.h"
#include "enemies/roster/throwers/throwers.h"
#include "enemies/roster/tricksters/treasureguy.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/levels.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blows/bombs.h"
#include "menus/achievements/rules.h"
#include "player/core/footsteps.h"
#include "sprites.h"

// The secret portals have no `trigger`, so these rules never shut one.
static void start_plage() {
  instance_create_unique<obj_beachsandparticle>(0, 0);
  if (!begin_secret_rules()) return;
  secret_add(nullptr,
             [](obj_secretmanager&) {
               if (secret_check_trigger(1)) secret_open_portal(1);
               else secret_close_portal(1);
             });
  secret_open_by_touches(6);
}

// In these rooms the triggers only send the captain away. Without him, they are removed.
static void dismiss_the_captain() {
  for (auto& trigger : all<obj_frontcanongoblin_trigger>()) {
    if (exists<obj_frontcanongoblin>()) trigger.active = true;
    else remove(trigger);
  }
}

// ---- Achievements -------------------------------------------------------------------------------

static SheetOfDeeds plage_deeds() {
  using enum Notice;
  return {spr_achievement_beach,
          {{0, at_once(shot_by_own(obj_canongoblin::kind, obj_canongoblinbomb::kind))},
           {1, count_to(7, "b2_count", {treasure_guy_dug_up, tells(1, obj_treasureguy::kind)})},
           {2, end_without("b3_hurt", hurt_by({obj_canonexplosion::kind}))}}};
}

DEFINE_LEVEL(plage, .first_room = "plage_entrance", .srank = 23000, .television = 9,
             .music = {"event:/music/w3/beach", "event:/music/w3/beachsecret"},
             .pillars = {{"plage_cavern2", 140}}, .counted = {{&obj_treasureguy::kind, 7}}, .deeds = plage_deeds,
             .every_room = start_plage,
             .scripts = {{"plage_shipmain", dismiss_the_captain},
                         {"plage_cavern1", dismiss_the_captain}})
