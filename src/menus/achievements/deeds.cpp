// Adds every achievement. Those of a level are described in the level's own file, in rooms/current/. Their texts are in
// lang/, their medals in art/screen/medals.lua.

#include "menus/achievements/deeds.h"

#include <algorithm>

#include "frame/room_facts.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/levels.h"
#include "menus/achievements/outfits.h"
#include "menus/achievements/rules.h"
#include "sprites.h"

// ---- Rules that several achievements share -----------------------------------------------------

static void add_medal(std::string name, Sprite sprite, int frame, std::function<bool(const notification&)> earned) {
  achievement_record& record =
      add_achievement_notify(std::move(name), {}, [=](achievement_record& self, const notification& news) {
        if (earned(news)) achievement_unlock(self.name);
      });
  record.sprite = sprite;
  record.index = frame;
}

// Adds an achievement that is earned once `done` is true of all these levels. It is checked whenever a level is ranked.
template <class Done>
static void add_for_all_levels(std::string name, std::vector<std::string> levels, Sprite sprite, int frame, Done done) {
  add_medal(std::move(name), sprite, frame, [=](const notification& news) {
    return news.type == Notice::level_ranked && std::ranges::all_of(levels, done);
  });
}

// 0 for the lowest rank, and for a text in the save that is no rank.
static std::size_t rank_order(std::string_view letter) {
  const std::size_t place = letter.size() == 1 ? std::string_view("dcbasp").find(letter) : 0;
  return place == std::string_view::npos ? 0 : place;
}

bool ranks_at_least(const std::string& level, std::string_view rank) {
  return rank_order(savesystem().ini_str.text("Ranks", level, "d")) >= rank_order(rank);
}

void add_rank_achievements(int world, const std::string& rank, Sprite sprite, int frame,
                           std::vector<std::string> levels) {
  add_for_all_levels(concat(rank, "ranks", world), std::move(levels), sprite, frame,
                     [rank](const std::string& level) { return ranks_at_least(level, rank); });
}

// All of these show the same medal, that of the farm's first achievement.
void add_secrets_achievement(const std::string& suffix, std::vector<std::string> levels) {
  add_for_all_levels("secrets" + suffix, std::move(levels), spr_achievement_farm, 0,
                     [](const std::string& level) { return savesystem().ini_str.number("Secret", level) >= 3; });
}

void add_boss_achievements(std::string name, Room bossroom, Sprite sprite, int frame) {
  add_medal(std::move(name), sprite, frame, [=](const notification& news) {
    return news.type == Notice::boss_beaten && news.has_at(first_value, bossroom) && !global.bossplayerhurt;
  });
}

// ---- The holiday -------------------------------------------------------------------------------

// Counts the pumpkins of one trip, which ends at the door to trickytreat_1. Returns true if it ends with enough.
static bool count_pumpkins(achievement_record& self, const notification& news) {
  constexpr double enough = 10;
  double& found = self.counter("hw2count");
  switch (news.type) {
    case Notice::pumpkin_touched:
      if (!room_facts().trick_or_treat) return false;
      ++found;
      trace("Found pumpkin at: ", current_room());
      return false;
    case Notice::pumpkin_run_began:
      found = 0;
      return false;
    case Notice::pumpkin_door_entered: {
      const bool ends_trip = news.has_at(first_value, room_named("trickytreat_1"));
      if (!ends_trip) return false;
      const double count = found;
      found = 0;
      if (count < enough) trace("Couldn't get the achievement!, max count: ", count);
      return count >= enough;
    }
    default: return false;
  }
}

static SheetOfDeeds deeds_of_the_holiday() {
  const EventTest all_are_found = tells_at_least(first_value, 30);
  return {spr_achievement_halloween,
          {{.medal = 0, .rule = at_once(anywhere({Notice::pumpkin_touched, all_are_found}))},
           {.medal = 1,
            .rule = {.counters = {"hw2count"}, .counters_last = Rule::until_reset, .hears = count_pumpkins}}}};
}

// ---- All of them -------------------------------------------------------------------------------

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
  for (const auto& [rank, sheet] : {std::pair{"s", spr_achievement_srank}, {"p", spr_achievement_prank}})
    for (int floor = 1; floor <= 5; ++floor) {
      const auto levels = levels_of_floor(floor);
      add_rank_achievements(floor, rank, sheet, floor - 1, {levels.begin(), levels.end()});
    }
  for (int i = 0; i < std::ssize(floor_bosses); ++i)
    add_boss_achievements(floor_bosses[i].name, room_named(floor_bosses[i].beaten_in), spr_achievement_bosses, i);
  add_outfit_achievements();
  add_sheet("halloween", deeds_of_the_holiday());
  for (const Level& level : all_levels())
    if (level.deeds) add_sheet(level.key, level.deeds());
}
