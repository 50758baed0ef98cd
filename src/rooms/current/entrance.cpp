// "Front Door", the first level: from the yard through cellars, kitchens and the long gallery to the pillar hall.

#include "frame/notifications.h"
#include "global.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/levels.h"
#include "level/objects/blocks/blocks.h"
#include "menus/achievements/rules.h"
#include "sprites.h"

static void welcome() {
  // Four touched pillars open the pantry, the bell on the oven opens the bakery. A cracked wall hides the cellar
  if (!begin_secret_rules()) return;
  trace("secret init");
  secret_add_usual_rules(4);
}

// ---- Achievements -------------------------------------------------------------------------------

static bool within_two_minutes(const notification& ranked) {
  return ranked.told<double>(2) * 60 + std::floor(ranked.told<double>(3)) <= 120;
}

static bool combo_of_99(achievement_record& self, const notification& news) {
  if (news.type == Notice::combo_ended) return in_level(self) && news.told<double>(0) >= 99;
  return news.type == Notice::enemy_died && global.combo >= 99 && in_level(self);
}

static SheetOfDeeds entrance_deeds() {
  using enum Notice;
  return {spr_achievement_entrance,
          {{0, count_to(16, "entr1count", broken({dead_pillar}))},
           {1, at_once({level_ranked, within_two_minutes})},
           {2, {.hears = combo_of_99}}}};
}

DEFINE_LEVEL(entrance, .first_room = "entrance_1", .srank = 16000, .television = 1,
             .music = {"event:/music/w1/entrance", "event:/music/w1/entrancesecret", {{any_room, 0}}},
             .pillars = {{"entrance_10", 130}}, .counted = {{&obj_deadjohnparent::kind, 16}}, .deeds = entrance_deeds,
             .room_seconds = 2,
             .scripts = {{"entrance_1", welcome}, {"entrance_lap", welcome}})
