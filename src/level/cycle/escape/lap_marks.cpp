#include "level/cycle/escape/lap_marks.h"

#include <span>

#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "presentation/hud/unlock_card.h"
#include "sprites.h"

// A level's marks, as the save keeps them. A lap is perfect if its run had rank P.
static constexpr int third_lap = 1, fourth_lap = 2, perfect_third_lap = 3, perfect_fourth_lap = 4;  // in "LHRank"
static constexpr int fifth_lap = 1, perfect_fifth_lap = 2;                                          // in "LHLap5"

// From the least to the best, as a further lap beats a better rank
static constexpr int marks_in_order[] = {third_lap, perfect_third_lap, fourth_lap, perfect_fourth_lap};

// The place of a mark in that order, from 1. 0 for no mark, or a damaged one
static int worth(int mark) {
  const auto found = std::ranges::find(marks_in_order, mark);
  return found == std::end(marks_in_order) ? 0 : static_cast<int>(found - std::begin(marks_in_order)) + 1;
}

// A floor's achievements ask for a lap in each of its levels, the last one for a fifth lap in every level.
static void save_lap_achievements(Ini& game) {
  constexpr std::size_t levels_a_floor = 4;
  const std::span levels(tower_levels);
  for (std::size_t first = 0; first < levels.size(); first += levels_a_floor) {
    int lowest = worth(perfect_fourth_lap);
    for (const char* level : levels.subspan(first, std::min(levels_a_floor, levels.size() - first)))
      lowest = std::min(lowest, worth(game.whole("LHRank", level)));
    const int floor = static_cast<int>(first / levels_a_floor) + 1;
    if (lowest >= worth(third_lap)) game.set("achievements", concat("lap3lapranks", floor), 1);
    if (lowest >= worth(fourth_lap)) game.set("achievements", concat("lap4lapranks", floor), 1);
  }
  if (std::ranges::all_of(levels, [&](const char* level) { return game.number("LHLap5", level) >= fifth_lap; }))
    game.set("achievements", "lapmasterach", 1);
}

// A fifth lap counts as a fourth here, besides its own mark.
static int mark_of_run(int lap, bool perfect) {
  if (lap == 3) return perfect ? perfect_third_lap : third_lap;
  return perfect ? perfect_fourth_lap : fourth_lap;
}

void save_lap_result(const std::string& level) {
  const int lap = global.laps + 1;  // `laps` counts the portals that the player has taken
  if (lap < 3 || std::ranges::count(tower_levels, level) == 0) return;
  Ini& game = savesystem().ini_str;
  const bool perfect = global.rank == "p";
  const int mark = mark_of_run(lap, perfect);
  if (worth(mark) > worth(game.whole("LHRank", level))) game.set("LHRank", level, mark);
  if (lap >= 5 && game.whole("LHLap5", level) != perfect_fifth_lap)
    game.set("LHLap5", level, perfect ? perfect_fifth_lap : fifth_lap);
  save_lap_achievements(game);
}

Sprite lap_badge() { return global.zembla ? spr_lapbadge_zembla : spr_lapbadge; }

void award_outfit(const char* name, Sprite pattern) {
  Ini& options = savesystem().ini_str_options;
  if (options.flag("Palettes", name)) return;
  options.set("Palettes", name, true);
  gamesave_async_save_options();
  constexpr int patterned = 12;  // the palette of clothes with a pattern
  show_new_clothes(patterned, pattern);
}

void award_lap_outfits(const Ini& game) {
  const auto all_levels_have = [&](int mark) {
    return std::ranges::all_of(
        tower_levels, [&](const char* level) { return worth(game.whole("LHRank", level)) >= worth(mark); });
  };
  // "lap" and "lapp" are the outfits' names in the options file.
  if (all_levels_have(fourth_lap)) award_outfit("lap", spr_pattern_lap);
  if (all_levels_have(perfect_fourth_lap)) award_outfit("lapp", spr_pattern_lapp);
}
