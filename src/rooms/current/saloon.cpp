// "Last Round": a saloon where a horse takes every bet. Each room has a race, a clock or a hand of cards, and the way
// home leads over the roofs of the street.

#include "global.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/levels.h"
#include "level/objects/blocks/bottles.h"
#include "level/objects/blocks/timedgate.h"
#include "menus/achievements/rules.h"
#include "sprites.h"

// The secret portals have no `trigger`, and nothing shuts one: all three are open from the start.
static void start_saloon() {
  if (!begin_secret_rules()) return;
  secret_open_by_touches(6);
  secret_open_by_trigger(1);
}

// ---- Achievements -------------------------------------------------------------------------------

static SheetOfDeeds saloon_deeds() {
  using enum Notice;
  return {spr_achievement_saloon,
          {{0, count_to(58, "s1_beer", {beer_broken})},
           {1, end_with(9, 9, "s2_count", {timed_gate_pressed})},
           {2, count_to(8, "s3_count", {cards_turned})}}};
}

DEFINE_LEVEL(saloon, .first_room = "saloon_1", .srank = 20000, .television = 8,
             .music = {"event:/music/w2/saloon", "event:/music/w2/saloonsecret"},
             .pillars = {{"saloon_6", 140}}, .counted = {{&obj_beer::kind, 58}, {&obj_timedgateclock::kind, 9}},
             .deeds = saloon_deeds, .every_room = start_saloon)
