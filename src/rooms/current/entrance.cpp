// "Front Door", the first level: from the yard through cellars, kitchens and the long gallery to the pillar hall.

#include "frame/notifications.h"
#include "global.h"
#include "level/cycle/levels.h"
#include "level/objects/blocks/blocks.h"
#include "menus/achievements/rules.h"
#include "sprites.h"

static bool within_two_minutes(const notification& ranked) {
  const double minutes = ranked.value_at<double>(told_at::minutes_of_level);
  const double seconds = ranked.value_at<double>(told_at::seconds_of_level);
  return minutes * 60 + seconds <= 2 * 60;
}

// A combo counts as soon as an enemy's death has raised it to 99, or else when it ends.
static bool combo_of_99(achievement_record& self, const notification& news) {
  constexpr int goal = 99;
  if (!in_level(self)) return false;
  if (news.type == Notice::enemy_died) return global.combo >= goal;
  return news.type == Notice::combo_ended && news.value_at<double>(first_value) >= goal;
}

static constexpr int pillars_in_level = 16;

static SheetOfDeeds entrance_deeds() {
  using enum Notice;
  return {spr_achievement_entrance,
          {{.medal = 0, .rule = count_to(pillars_in_level, "entr1count", broken({dead_pillar}))},
           {.medal = 1, .rule = at_once({level_ranked, within_two_minutes})},
           {.medal = 2, .rule = {.hears = combo_of_99}}}};
}

DEFINE_LEVEL(entrance, .first_room = "entrance_1", .srank = 16000, .television = 1,
             .music = {.event = "event:/music/w1/entrance",
                       .in_secrets = "event:/music/w1/entrancesecret",
                       .states = {{any_room, 0}}},
             .pillars = {{.room = "entrance_10", .seconds = 130}},
             // The pantry, after four touched pillars; the cellar; the bakery, by the bell on the oven
             .secrets = {{.portal = 0, .touches = 4}, {.portal = 1}, {.portal = 2, .needs_trigger = true}},
             .counted = {{&obj_deadjohnparent::kind, pillars_in_level}},
             .deeds = entrance_deeds,
             .room_seconds = 2)
