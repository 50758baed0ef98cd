#include "level/cycle/escape/lap_marks.h"

#include "frame/progress.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/escape/laps.h"
#include "presentation/hud/unlock_card.h"
#include "presentation/palette.h"
#include "sprites.h"

// A level's marks, as the save keeps them in two sections of these names. A lap is perfect if its run had rank P.
enum LHRank { third_lap = 1, fourth_lap, perfect_third_lap, perfect_fourth_lap };
enum LHLap5 { fifth_lap = 1, perfect_fifth_lap };

// From the least to the best: a further lap is worth more than a better rank. The marks' own order is that of their
// badges.
static constexpr int marks_in_order[] = {third_lap, perfect_third_lap, fourth_lap, perfect_fourth_lap};

// The place of a mark in that order, from 1. 0 for no mark, or a damaged one
static int worth(int mark) {
  const auto found = std::ranges::find(marks_in_order, mark);
  return found == std::end(marks_in_order) ? 0 : static_cast<int>(found - std::begin(marks_in_order)) + 1;
}

// Whether each of these levels has at least this mark.
static bool all_have(LHRank mark, std::span<const char* const> levels, const Ini& game) {
  const auto has_it = [&](const char* level) { return worth(game.whole("LHRank", level)) >= worth(mark); };
  return std::ranges::all_of(levels, has_it);
}

// Each floor has an achievement for a third lap in all of its levels, and one for a fourth. A further achievement asks
// for a fifth lap in every level of the tower.
static void save_lap_achievements(Ini& game) {
  for (int floor = 1; floor <= 5; ++floor) {
    const auto levels = levels_of_floor(floor);
    if (all_have(third_lap, levels, game)) game.set("achievements", concat("lap3lapranks", floor), 1);
    if (all_have(fourth_lap, levels, game)) game.set("achievements", concat("lap4lapranks", floor), 1);
  }
  const auto has_fifth_lap = [&](const char* level) { return game.whole("LHLap5", level) >= fifth_lap; };
  if (std::ranges::all_of(tower_levels, has_fifth_lap)) game.set("achievements", "lapmasterach", 1);
}

// A fifth lap counts as a fourth here, besides its own mark.
static int mark_of_run(int lap, bool perfect) {
  if (lap == 3) return perfect ? perfect_third_lap : third_lap;
  return perfect ? perfect_fourth_lap : fourth_lap;
}

void save_lap_result(const std::string& level) {
  const int lap = present_lap();
  if (lap < 3 || std::ranges::count(tower_levels, level) == 0) return;
  Ini& game = savesystem().ini_str;
  const bool perfect = global.rank == "p";
  const int mark = mark_of_run(lap, perfect);
  if (worth(mark) > worth(game.whole("LHRank", level))) game.set("LHRank", level, mark);
  if (lap >= 5 && game.whole("LHLap5", level) != perfect_fifth_lap)
    game.set("LHLap5", level, perfect ? perfect_fifth_lap : fifth_lap);
  save_lap_achievements(game);
}

// The older section has a name of its own, "LHRanks". There the marks 5 and 6 stood for a fifth lap.
void move_old_lap_marks(Ini& game) {
  constexpr int other_laps = 4;  // marks below those of the fifth lap
  for (const char* level : tower_levels) {
    const int old_mark = game.whole("LHRanks", level);
    if (old_mark <= other_laps) continue;
    game.set("LHLap5", level, std::max(old_mark - other_laps, game.whole("LHLap5", level)));
    game.erase("LHRanks", level);
  }
}

Sprite lap_badge() { return global.zembla ? spr_lapbadge_zembla : spr_lapbadge; }

void award_outfit(const char* name, Sprite pattern) {
  Ini& options = savesystem().ini_str_options;
  if (!options.flag("Palettes", name)) show_new_clothes(patterned_clothes, pattern);
  options.set("Palettes", name, true);
  gamesave_async_save_options();
}

void award_lap_outfits(const Ini& game) {
  // "lap" and "lapp" are the outfits' names in the options file.
  if (all_have(fourth_lap, tower_levels, game)) award_outfit("lap", spr_pattern_lap);
  if (all_have(perfect_fourth_lap, tower_levels, game)) award_outfit("lapp", spr_pattern_lapp);
}
