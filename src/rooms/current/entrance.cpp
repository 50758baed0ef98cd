// "Front Door", the first level: from the yard through cellars, kitchens and the long gallery to the pillar hall.

#include "frame/notifications.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/levels.h"
#include "level/objects/blocks/blocks.h"
#include "menus/achievements/rules.h"
#include "sprites.h"

// Four touched pillars open the pantry, and the bell on the oven opens the bakery. The cellar is open, behind a cracked
// wall.
static void add_entrance_secrets() {
  constexpr int pillars = 4;
  if (!begin_secret_rules()) return;
  trace("secret init");
  secret_add_usual_rules(pillars);
}

// ---- Achievements -------------------------------------------------------------------------------

static bool within_two_minutes(const notification& ranked) {
  const double minutes = ranked.told<double>(told_at::minutes_of_level);
  const double seconds = std::floor(ranked.told<double>(told_at::seconds_of_level));
  return minutes * 60 + seconds <= 120;
}

// A combo counts as soon as an enemy's death has raised it to 99, or else when it ends.
static bool combo_of_99(achievement_record& self, const notification& news) {
  if (news.type == Notice::combo_ended) return in_level(self) && news.told<double>(0) >= 99;
  return news.type == Notice::enemy_died && global.combo >= 99 && in_level(self);
}

static SheetOfDeeds entrance_deeds() {
  using enum Notice;
  return {spr_achievement_entrance,
          {{.medal = 0, .rule = count_to(16, "entr1count", broken({dead_pillar}))},
           {.medal = 1, .rule = at_once({level_ranked, within_two_minutes})},
           {.medal = 2, .rule = {.hears = combo_of_99}}}};
}

DEFINE_LEVEL(entrance, .first_room = "entrance_1", .srank = 16000, .television = 1,
             .music = {.event = "event:/music/w1/entrance",
                       .in_secrets = "event:/music/w1/entrancesecret",
                       .states = {{any_room, 0}}},
             .pillars = {{.room = "entrance_10", .seconds = 130}},
             .counted = {{&obj_deadjohnparent::kind, 16}},
             .deeds = entrance_deeds,
             .room_seconds = 2,
             .scripts = {{"entrance_1", add_entrance_secrets}, {"entrance_lap", add_entrance_secrets}})
