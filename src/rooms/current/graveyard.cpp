// "Cold Earth": a cemetery for dishes, where the chef passes obstacles as a ghost. The way in leads over the lawns,
// through the crypt and up the chapel hill, and the way out through what lies beneath.

#include "global.h"
#include "level/cycle/levels.h"
#include "level/objects/blocks/switches.h"
#include "menus/achievements/rules.h"
#include "sprites.h"
#include "transformations/ghost.h"
#include "transformations/packed/grave.h"

// In pizza time the railings stand open: a living player passes them, too.
static void open_railings() {
  if (!global.panic) return;
  for (auto& railing : all<obj_ghostwall>()) {
    railing.sprite = spr_ghostwall_deactivated;
    railing.open_or_shut();
  }
}

// On the long laps of the extended rules nobody has to become a ghost: the mushrooms that would do it sit still.
static void calm_mushrooms() {
  if (global.laps < 2 || !global.has_extended_laps()) return;
  for (auto& hazard : all<obj_ghosthazard>()) {
    hazard.len = hazard.angle_spd = 0;
    hazard.sprite = spr_ghostmushroom_really;
  }
}

// ---- Achievements -------------------------------------------------------------------------------

static bool as_a_ghost(const notification&) { return chef_is(states::ghost); }

static constexpr int graves_in_level = 10;

static SheetOfDeeds graveyard_deeds() {
  using enum Notice;
  return {spr_achievement_graveyard,
          {{.medal = 0, .rule = end_without("grav1hurt", {caught_by_ghost})},
           {.medal = 1, .rule = count_to(20, "grav2count", {enemy_died, as_a_ghost})},
           {.medal = 2, .rule = count_to(graves_in_level, "grav3count", {grave_surfed})}}};
}

DEFINE_LEVEL(graveyard, .first_room = "graveyard_1", .srank = 20500, .television = 6,
             .music = {.event = "event:/music/w2/graveyard", .in_secrets = "event:/music/w2/graveyardsecret"},
             .pillars = {{.room = "graveyard_9", .seconds = 100}},
             .secrets = {{.portal = 0}},
             .counted = {{&obj_gravesurfing::kind, graves_in_level}},
             .deeds = graveyard_deeds,
             .scripts = {{"graveyard_8", open_railings},
                         {"graveyard_9b", calm_mushrooms}})
