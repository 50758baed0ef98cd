// How each outfit is earned.
#include <algorithm>

#include "enemies/roster/walkers/bystanders.h"
#include "frame/progress.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/hub/money.h"
#include "menus/achievements/deeds.h"
#include "menus/achievements/outfits.h"
#include "menus/achievements/rules.h"

// ---- What the rules ask ------------------------------------------------------------------------

static const Ini& the_save() { return savesystem().ini_str; }
// This asks the save that is played, so medals won in another save file do not count, although
// outfits are shared.
static bool has_medal(const std::string& name) { return the_save().flag("achievements", name); }

// The ranking of any level can complete this, so it ignores the notification and asks the save
// about the whole floor. At exactly 60 minutes it is too late.
static bool first_floor_within_the_hour(const notification&) {
  const auto scored = [](const char* level) { return the_save().flag("Highscore", level); };
  return global.file_minutes < 60 && std::ranges::all_of(levels_of_floor(1), scored);
}

// What a floor's freed toppins have earned, less the price of its boss's door if that was paid.
static double dollars_left_of(int floor) {
  // The price is taken off first, so a floor with few toppins can end below zero.
  // saved_300_dollars adds both floors, and such a debt then lowers what the other one
  // contributes.
  double dollars = -the_save().number(section_of_floor(floor), "reduction");
  for (const char* level : levels_of_floor(floor))
    for (int toppin = 1; toppin <= 5; ++toppin)
      if (the_save().number("Toppin", concat(level, toppin)) == 1) dollars += dollars_a_toppin;
  return dollars;
}
static bool saved_300_dollars(const notification&) { return dollars_left_of(1) + dollars_left_of(2) >= 300; }
static bool killed_1000_enemies(const notification&) { return the_save().number("Game", "enemies") >= 1000; }
static bool within_135_minutes(const notification&) { return global.file_minutes < 135; }

// ranks_at_least takes a level without a saved rank for a "d", so one unplayed level is enough to
// fail.
static EventTest every_level_ranks(const char* least) {
  return [=](const notification&) {
    return std::ranges::all_of(tower_levels, [&](const char* level) { return ranks_at_least(level, least); });
  };
}

// The notification goes unused. It is a parameter so that this fits EventTest and can be joined to
// is_medal_of_boss with `both`.
static bool has_medals_of_all_bosses(const notification&) {
  return std::ranges::all_of(tower_bosses, [](const char* boss) { return has_medal(boss); });
}

static bool is_medal_of_boss(const notification& unlocked) {
  return std::ranges::any_of(tower_bosses, [&](const char* boss) {
    return unlocked.has_at(first_value, std::string(boss));
  });
}

// True once no plaque in the tower shows a dark medal. Those for rank P hang there only once they are earned.
static bool has_filled_the_galleries(const notification& unlocked) {
  // The medals are read from the save and not from the notification, so the last one counts only
  // if it is already saved when the notification arrives.
  for (const char* level : tower_levels)
    for (int deed = 1; deed <= 3; ++deed)
      if (!has_medal(concat(level, deed))) return false;
  for (int floor = 1; floor <= 5; ++floor)
    if (!has_medal(concat("sranks", floor))) return false;
  return has_medals_of_all_bosses(unlocked);
}

// long_combo is the upper limit here and the lower limit for "unfunny", so one combo cannot win
// both: 69 wins neither, 70 to 74 win "funny", and 75 wins "unfunny".
static constexpr double nearly_long_combo = 70, long_combo = 75;
static bool just_misses_long_combo(const notification& combo) {
  const double count = combo.value_at<double>(first_value);
  return count >= nearly_long_combo && count < long_combo;
}

static bool by_the_grandpa(const notification& hurt) {
  // The records of outfits have no level, so in_level accepts events from everywhere, and the
  // level must be checked here.
  return global.leveltosave == "street" && hurt.has_at(told_at::kind_that_hurt, obj_grandpa::kind);
}

static bool war_at_the_first_try(const notification& ranked) {
  return ranked.has_at(first_value, std::string("war")) && the_save().number("Attempts", "war") <= 1;
}

// Counts each ending in the options file, and returns true from the second one on. Each save file sends `first_ending`
// once, so that is the ending of another save file.
static bool count_to_second_ending(achievement_record&, const notification& news) {
  if (news.type != Notice::first_ending) return false;
  Ini& options = savesystem().ini_str_options;
  // A stored number below zero counts as zero. The first ending therefore writes 1 and returns
  // false, and the next one writes 2 and returns true.
  const double endings = std::max(options.number("Game", "beaten"), 0.0) + 1;
  options.set("Game", "beaten", endings);
  gamesave_async_save_options();
  return endings >= 2;
}

// ---- All of them -------------------------------------------------------------------------------

void add_outfit_achievements() {
  using enum Notice;
  // The test is "at least" and not "exactly", so an outfit missed at its own number is still won
  // by a later notification with a higher one.
  const auto pumpkins = [](int least) { return at_once({pumpkin_touched, tells_at_least(first_value, least)}); };
  // `outfit` must stay above `achievement`, whose default is built from it: "tv" becomes "pal_tv".
  // The row for "bones" gives its own name instead.
  const struct {
    std::string_view outfit;
    Rule rule;
    std::string achievement = concat("pal_", outfit);  // its name in saves
  } rows[] = {
      {"unfunny", at_once({combo_ended, tells_at_least(first_value, long_combo)})},
      {"dizade", at_once({tailor_paid})},
      {"kova", at_once({level_ranked, first_floor_within_the_hour})},
      {"money", at_once({level_ranked, saved_300_dollars})},
      {"blood", at_once({level_ranked, killed_1000_enemies})},
      {"tv", at_once({level_ranked, every_level_ranks("p")})},
      {"dark", at_once({achievement_unlocked, both(is_medal_of_boss, has_medals_of_all_bosses)})},
      {"shitty", at_once({crouched_in_dirt})},
      {"golden", at_once({level_ranked, every_level_ranks("s")})},
      {"garish", count_over_all_runs(50, "garish_count", {taunted})},
      {"funny", at_once({combo_ended, just_misses_long_combo})},
      {"itchy", at_once({player_hurt, by_the_grandpa})},
      {"pizza", at_once({first_ending})},
      {"stripes", count_over_all_runs(30, "stripes_count", {tumbling_rat_broken})},
      {"velmarre", at_once({achievement_unlocked, has_filled_the_galleries})},
      {"bones", count_over_all_runs(50, "badbones_count", {player_hurt}), "pal_badbones"},
      {"pp", {.hears = count_to_second_ending}},
      {"war", at_once({level_ranked, war_at_the_first_try})},
      {"dara", at_once({all_treasures_shown, within_135_minutes})},
      {"candy", pumpkins(5)}, {"bloodstained", pumpkins(10)}, {"bat", pumpkins(15)},
      {"pumpkin", pumpkins(20)}, {"fur", pumpkins(25)}, {"flesh", pumpkins(30)},
  };
  for (const auto& [name, rule, achievement] : rows) {
    const Outfit& outfit = outfit_named(name);
    // This is asked once, while the rules are being added. An outfit already won in another save
    // file gets neither a rule nor counters here.
    if (outfit.owned()) continue;
    // The closure outlives this loop and keeps its own copy of the outfit. The pattern is looked
    // up only when the outfit is earned.
    const auto earned = [outfit](achievement_record& self) {
      palette_unlock(self.name, outfit.name, outfit.column, outfit.pattern());
    };
    add_rule(achievement, rule, earned);
  }
}
