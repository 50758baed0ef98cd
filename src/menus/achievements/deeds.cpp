// The texts of the achievements are in lang/, their medals in art/screen/medals.lua.
#include "menus/achievements/deeds.h"

#include <algorithm>

#include "frame/progress.h"
#include "frame/room_facts.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/levels.h"
#include "level/cycle/run/record.h"
#include "menus/achievements/outfits.h"
#include "menus/achievements/rules.h"
#include "sprites.h"

// ---- Rules that several achievements share -----------------------------------------------------

static void add_medal(std::string name, Sprite sprite, int frame, EventTest earned) {
  achievement_record& record =
      add_achievement_notify(std::move(name), {}, [=](achievement_record& self, const notification& news) {
        if (earned(news)) achievement_unlock(self.name);
      });
  record.sprite = sprite;
  record.index = frame;
}

// Adds an achievement that is earned once `done` is true of all these levels. It is checked whenever a level is ranked.
static void add_for_all_levels(std::string name, std::vector<std::string> levels, Sprite sprite, int frame,
                               std::function<bool(const std::string&)> done) {
  add_medal(std::move(name), sprite, frame, [=](const notification& news) {
    return news.type == Notice::level_ranked && std::ranges::all_of(levels, done);
  });
}

bool ranks_at_least(const std::string& level, std::string_view rank) {
  return rank_number(savesystem().ini_str.text("Ranks", level, "d")) >= rank_number(rank);
}

// Adds "sranks1" and the like, which are earned once all these levels have that rank or a better one.
static void add_rank_achievements(int world, const std::string& rank, Sprite sprite, int frame,
                                  std::vector<std::string> levels) {
  add_for_all_levels(concat(rank, "ranks", world), std::move(levels), sprite, frame,
                     [rank](const std::string& level) { return ranks_at_least(level, rank); });
}

// All of these show the same medal, the first one in the farm's sheet.
void add_secrets_achievement(const std::string& suffix, std::vector<std::string> levels) {
  add_for_all_levels("secrets" + suffix, std::move(levels), spr_achievement_farm, 0, [](const std::string& level) {
    return savesystem().ini_str.number("Secret", level) >= secrets_in_level;
  });
}

// Adds the achievement for beating a boss unhurt.
static void add_boss_achievements(std::string name, Room bossroom, Sprite sprite, int frame) {
  add_medal(std::move(name), sprite, frame, [=](const notification& news) {
    return news.type == Notice::boss_beaten && news.has_at(first_value, bossroom) && !global.bossplayerhurt;
  });
}

// ---- The holiday -------------------------------------------------------------------------------

// Counts the pumpkins of one trip, which ends at a door of the room where it began. Returns true if there are enough.
static bool count_pumpkins(achievement_record& self, const notification& news) {
  constexpr double enough = 10;
  double& found = self.counter("hw2count");
  if (news.type == Notice::pumpkin_run_began) found = 0;
  if (news.type == Notice::pumpkin_touched && room_facts().trick_or_treat) {
    ++found;
    trace("Found pumpkin at: ", current_room());
  }
  if (news.type != Notice::pumpkin_door_entered || !is_pumpkin_home(news.value_at<Room>(first_value))) return false;
  const bool has_enough = found >= enough;
  if (!has_enough) trace("Couldn't get the achievement!, max count: ", found);
  found = 0;
  return has_enough;
}

static SheetOfDeeds deeds_of_the_holiday() {
  const EventTest all_are_found = tells_at_least(first_value, 30);
  return {spr_achievement_halloween,
          {{.medal = 0, .rule = at_once(anywhere({Notice::pumpkin_touched, all_are_found}))},
           {.medal = 1,
            .rule = {.counters = {"hw2count"}, .counters_last = Rule::until_reset, .hears = count_pumpkins}}}};
}

// ---- All of them -------------------------------------------------------------------------------

static void add_ranks_of_all_floors(const std::string& rank, Sprite sheet) {
  for (int floor = 1; floor <= 5; ++floor) {
    const auto levels = levels_of_floor(floor);
    add_rank_achievements(floor, rank, sheet, floor - 1, {levels.begin(), levels.end()});
  }
}

// Adds the achievements "ruin1", "ruin2" and so on, which count in the level "ruin".
static void add_sheet(const std::string& level, const SheetOfDeeds& sheet) {
  const auto earned = [](achievement_record& self) { achievement_unlock(self.name); };
  int number = 1;
  for (const Deed& deed : sheet.deeds) {
    achievement_record& record = add_rule(concat(level, number), deed.rule, earned);
    record.level = level;
    record.sprite = sheet.picture;
    record.index = deed.medal;
    ++number;
  }
}

void add_all_achievements() {
  add_ranks_of_all_floors("s", spr_achievement_srank);
  add_ranks_of_all_floors("p", spr_achievement_prank);
  int medal = 0;
  for (const std::string boss : tower_bosses) {
    const bool is_beaten_in_next_room = boss == "zerodizaz";
    const Room beaten_in = room_named(concat("boss_", boss, is_beaten_in_next_room ? "hub" : ""));
    add_boss_achievements(boss, beaten_in, spr_achievement_bosses, medal++);
  }
  add_outfit_achievements();
  add_sheet("halloween", deeds_of_the_holiday());
  for (const Level& level : all_levels())
    if (level.deeds) add_sheet(level.key, level.deeds());
}
