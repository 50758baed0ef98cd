// "Upstairs": a haunted house for sale. The king's ghost works one trap at a time, and can be lured to another.

#include "enemies/roster/flyers/haunts.h"
#include "level/cycle/levels.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/secret_blocks.h"
#include "level/objects/toys/kingghost.h"
#include "menus/achievements/areas.h"
#include "menus/achievements/rules.h"
#include "sprites.h"

// The third achievement counts broken china skulls. Each of its areas lies over a block, which becomes a skull, and
// reports when that block breaks.
static void set_up_skulls() {
  for (auto& area : all<obj_achievement_custom>()) {
    scr_custom_notification_destructibles(area);
    if (auto* block = area.touching<obj_destroyable2_big>()) block->sprite = sprite_named("spr_manor_skull");
  }
}

// What the secret blocks of each part of the house crumble into
static void crumble_as_hall() { crumble_secrets_into(sprite_named("spr_manor_halldebris")); }
static void crumble_as_dining_room() { crumble_secrets_into(sprite_named("spr_manor_diningdebris")); }
static void crumble_as_tiles() { crumble_secrets_into(sprite_named("spr_manor_tiledebris")); }

// ---- Achievements -------------------------------------------------------------------------------

static constexpr int knights_in_level = 30, skulls_in_level = 10;

static SheetOfDeeds chateau_deeds() {
  using enum Notice;
  return {spr_achievement_chateau,
          {{.medal = 0, .rule = count_to(knights_in_level, "ch1_count", died(obj_ghostknight::kind))},
           {.medal = 1,
            .rule = end_without("ch2_hurt", anywhere(hurt_by({obj_anchortrap::kind, obj_knighttrap::kind})))},
           {.medal = 2, .rule = count_to(skulls_in_level, "ch3_count", {custom_trigger})}}};
}

DEFINE_LEVEL(chateau, .first_room = "chateau_1", .srank = 18000, .television = 17,
             .music = {.event = "event:/music/w5/chateau", .in_secrets = "event:/music/w1/medievalsecret"},
             .pillars = {{.room = "chateau_9", .seconds = 120}},
             .counted = {{&obj_ghostknight::kind, knights_in_level}, {&obj_achievement_custom::kind, skulls_in_level}},
             .deeds = chateau_deeds,
             .every_room = set_up_skulls,
             .scripts = {{"chateau_3", crumble_as_hall},
                         {"chateau_5", crumble_as_dining_room},
                         {"chateau_7", crumble_as_tiles}})
