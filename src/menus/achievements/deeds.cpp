// Adds every achievement. Those of a level are described in the level's own file, in rooms/current/. Their texts are in
// lang/, their medals in art/screen/medals.lua.

#include "menus/achievements/deeds.h"

#include <algorithm>

#include "frame/room_facts.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "level/cycle/levels.h"
#include "menus/achievements/outfits.h"
#include "menus/achievements/rules.h"
#include "sprites.h"

// Counts the pumpkins of one trip. Returns true when a trip ends with ten of them.
static bool count_pumpkins(achievement_record& self, const notification& news) {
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
      const bool ends_trip = news.tells(first_value, room_named("trickytreat_1"));
      if (!ends_trip) return false;
      const double count = std::exchange(found, 0);
      if (count < 10) trace("Couldn't get the achievement!, max count: ", count);
      return count >= 10;
    }
    default: return false;
  }
}

static SheetOfDeeds deeds_of_the_holiday() {
  return {spr_achievement_halloween,
          {{.medal = 0, .rule = at_once(anywhere({Notice::pumpkin_touched, tells_at_least(0, 30)}))},
           {.medal = 1, .rule = {.own_counter = "hw2count", .hears = count_pumpkins}}}};
}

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

std::span<const char* const> levels_of_floor(int floor) {
  constexpr std::size_t levels_a_floor = 4;  // the last floor has fewer
  const std::span<const char* const> from_there = std::span(tower_levels).subspan(levels_a_floor * (floor - 1));
  return from_there.first(std::min(levels_a_floor, from_there.size()));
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

// The store's names follow those of the sheets: the first medal of `spr_achievement_beach` is "ACH_BEACH_1" there.
std::string store_achievement_name(const achievement_record& record) {
  if (record.sprite == spr_achievement_bosses) return concat("ACH_BOSS_", record.index + 1);
  std::string sheet = std::string(record.sprite->name).substr(std::string_view("spr_achievement_").size());
  for (char& letter : sheet) letter = static_cast<char>(std::toupper(letter));
  return "ACH_" + sheet + "_" + record.name.back();
}
