// "Green Thumbs": a wood of starving gnomes. The chef takes their pizzas round, and the rider takes over on his rat.

#include "enemies/roster/throwers/arrow.h"
#include "enemies/roster/throwers/throwers.h"
#include "frame/utilities.h"
#include "level/cycle/levels.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/secret_blocks.h"
#include "level/objects/toys/props.h"
#include "menus/achievements/rules.h"
#include "player/core/player.h"
#include "sprites.h"
#include "story/cook.h"

// Wraps the call together with its sprite, because the level's script table pairs a room with a
// function and has no place for an argument.
static void crumble_as_forest() { crumble_secrets_into(spr_forestblock_debris); }

// ---- Achievements -------------------------------------------------------------------------------

static bool is_near_a_bee(const obj_player& player) {
  constexpr double near = 300;  // pixels
  // The limit itself counts: a bee at 300 is near, one at 301 is not. Without bees the loop does
  // nothing and the answer is false.
  for (const auto& bee : all<obj_beedeco>())
    if (distance(player, bee) <= near) return true;
  return false;
}

// Looks at the world instead of hearing a notification, so it has to find the players and the bees
// itself.
static bool taunts_at_a_bee(achievement_record& self) {
  if (!in_level(self)) return false;
  // One player must meet both conditions: a taunt by one and a bee beside another do not add up.
  // The state is compared first, so bees are searched only for a player who taunts.
  for (const auto& player : all<obj_player>())
    if (player.state == states::backbreaker && is_near_a_bee(player)) return true;
  return false;
}

static SheetOfDeeds forest_deeds() {
  using enum Notice;
  // Both kinds of block feed one counter: 100 small and 83 big ones make 183.
  return {spr_achievement_forest,
          {{.medal = 0, .rule = {.every = 5, .looks = taunts_at_a_bee}},
           {.medal = 1,
            .rule = count_to(183, "fo2_count", broken({obj_smallforestblock::kind, obj_bigforestblock::kind}))},
           {.medal = 2, .rule = at_once(shot_by_own(obj_noisegoblin::kind, obj_noisegoblin_arrow::kind))}}};
}

DEFINE_LEVEL(forest, .first_room = "forest_1", .srank = 19000, .television = 10,
             .music = {.event = "event:/music/w3/forest",
                       .in_secrets = "event:/music/w3/forestsecret",
                       .states = {{"forest_1", 0}, {"forest_3", 0}, {"forest_G1b", 1}}},
             .pillars = {{.room = "forest_dara", .seconds = 110}},
             .secrets = {{.portal = 0, .needs_trigger = true}, {.portal = 1, .needs_trigger = true}, {.portal = 2}},
             .deeds = forest_deeds,
             .scripts = {{"forest_4", meet_cook},
                         {"forest_escape1", crumble_as_forest},
                         {"forest_escape2", crumble_as_forest}})
