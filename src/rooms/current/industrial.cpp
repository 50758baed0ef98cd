// "Oven Ready": a factory that packs one pea. In as a parcel, from belt to belt and press to press, and home over the
// roofs.

#include "enemies/roster/fighters/robot.h"
#include "enemies/roster/walkers/sausageman.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/hub/gates.h"
#include "level/cycle/levels.h"
#include "level/cycle/run/random_runs.h"
#include "menus/achievements/rules.h"
#include "player/core/player.h"
#include "sprites.h"

// All three secret portals are always open, and hidden by blocks.
static void start_hall() {
  if (begin_secret_rules()) secret_open_always(0);
}

static void start_industrial_1() {
  if (!exists<obj_randomsecret>()) return;
  for (auto& gate : all<obj_exitgate>()) remove(gate);
}

// ---- Achievements -------------------------------------------------------------------------------

static bool clears_the_secret_unhurt(achievement_record& self, const notification& news) {
  if (current_room() == "industrial_secret1") {
    if (anywhere(died(obj_sausageman::kind)).is(self, news)) ++self.counter("i2_count");
    if (news.type == Notice::player_hurt) self.counter("i2_hurt") = true;
  }
  return news.type == Notice::secret_left && news.tells(0, room_named("industrial_secret1")) &&
         !self.counter("i2_hurt") && self.counter("i2_count") >= 11;
}

static SheetOfDeeds industrial_deeds() {
  using enum Notice;
  const EventTest boxed = [](const notification& news) { return traits_of(news.told<double>(2)) & traits::boxed; };
  return {spr_achievement_industrial,
          {{0, count_to(4, "i1_count", {priest_blessed, boxed})},
           {1, {.counters = {"i2_count", "i2_hurt"}, .hears = clears_the_secret_unhurt}},
           {2, count_to(31, "i3_count", died(obj_robot::kind))}}};
}

DEFINE_LEVEL(industrial, .first_room = "industrial_1", .srank = 20000, .television = 15,
             .music = {"event:/music/w4/industrial", "event:/music/w4/industrialsecret",
                       {{"industrial_1", 0}, {"industrial_2", 0}, {"industrial_3", 1}}},
             .pillars = {{"industrial_5", 130}}, .counted = {{&obj_robot::kind, 31}}, .deeds = industrial_deeds,
             .every_room = start_hall, .scripts = {{"industrial_1", start_industrial_1}})
