// "Last Round": a saloon where a horse takes every bet. Each room has a race, a clock or a hand of cards, and the way
// home leads over the roofs of the street.

#include "level/cycle/levels.h"
#include "level/objects/blocks/bottles.h"
#include "level/objects/blocks/timedgate.h"
#include "menus/achievements/rules.h"
#include "sprites.h"

static constexpr int beers_in_level = 58, clocks_in_level = 9, hands_to_turn = 8;

static SheetOfDeeds saloon_deeds() {
  using enum Notice;
  return {spr_achievement_saloon,
          {{.medal = 0, .rule = count_to(beers_in_level, "s1_beer", {beer_broken})},
           {.medal = 1, .rule = end_with({.least = clocks_in_level, .most = clocks_in_level}, "s2_count",
                                         {timed_gate_pressed})},
           {.medal = 2, .rule = count_to(hands_to_turn, "s3_count", {cards_turned})}}};
}

DEFINE_LEVEL(saloon, .first_room = "saloon_1", .srank = 20000, .television = 8,
             .music = {.event = "event:/music/w2/saloon", .in_secrets = "event:/music/w2/saloonsecret"},
             .pillars = {{.room = "saloon_6", .seconds = 140}},
             .secrets = {{.portal = 0, .touches = 6}, {.portal = 1, .needs_trigger = true}},
             .counted = {{&obj_beer::kind, beers_in_level}, {&obj_timedgateclock::kind, clocks_in_level}},
             .deeds = saloon_deeds)
