// "Oven Ready": a factory that packs one pea. The player comes in as a parcel, goes from belt to belt and from press to
// press, and leaves over the roofs.

#include "enemies/roster/fighters/robot.h"
#include "enemies/roster/walkers/sausageman.h"
#include "level/cycle/hub/gates.h"
#include "level/cycle/levels.h"
#include "level/cycle/run/random_runs.h"
#include "menus/achievements/rules.h"
#include "player/core/player.h"
#include "sprites.h"

// In a random run the level cannot be left by its entrance.
static void shut_entrance() {
  if (!exists<obj_randomsecret>()) return;
  for (auto& gate : all<obj_exitgate>()) remove(gate);
}

// ---- Achievements -------------------------------------------------------------------------------

static constexpr const char *sausages_killed = "i2_count", *wounds = "i2_hurt";  // counters
static constexpr std::string_view sausage_secret = "industrial_secret1";

static void note_secret_fight(achievement_record& self, const notification& news) {
  if (anywhere(died(obj_sausageman::kind)).is(self, news)) ++self.counter(sausages_killed);
  if (news.type == Notice::player_hurt) ++self.counter(wounds);
}

static bool leaves_secret(const notification& news) {
  return news.type == Notice::secret_left && news.has_at(first_value, room_named(sausage_secret));
}

// Earned on the way out of the secret if both counters say so: all its sausages have died, and none has hurt the
// player.
static bool watch_secret_fight(achievement_record& self, const notification& news) {
  constexpr int sausages = 11;
  // The room decides what counts, whatever level the run belongs to: random runs lead through this secret, too.
  if (current_room() == sausage_secret) note_secret_fight(self, news);
  return leaves_secret(news) && self.counter(wounds) == 0 && self.counter(sausages_killed) >= sausages;
}

static bool boxed(const notification& blessed) {
  const double state = blessed.value_at<double>(told_at::state_when_blessed);
  return traits_of(state) & traits::boxed;
}

static constexpr int robots_in_level = 31;

static SheetOfDeeds industrial_deeds() {
  using enum Notice;
  return {spr_achievement_industrial,
          {{.medal = 0, .rule = count_to(4, "i1_count", {priest_blessed, boxed})},
           {.medal = 1, .rule = {.counters = {sausages_killed, wounds}, .hears = watch_secret_fight}},
           {.medal = 2, .rule = count_to(robots_in_level, "i3_count", died(obj_robot::kind))}}};
}

DEFINE_LEVEL(industrial, .first_room = "industrial_1", .srank = 20000, .television = 15,
             .music = {.event = "event:/music/w4/industrial",
                       .in_secrets = "event:/music/w4/industrialsecret",
                       .states = {{"industrial_1", 0}, {"industrial_2", 0}, {"industrial_3", 1}}},
             .pillars = {{.room = "industrial_5", .seconds = 130}},
             .secrets = {{.portal = 0}},
             .counted = {{&obj_robot::kind, robots_in_level}},
             .deeds = industrial_deeds,
             .scripts = {{"industrial_1", shut_entrance}})
