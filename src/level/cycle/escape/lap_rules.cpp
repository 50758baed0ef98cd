/*
 * Keeps the player's choice of lap rules and his marks for long laps. The table `rules` ties each
 * key in the file to a field of `global`; read_lap_rules() fills these fields, and a switch
 * changes field and file together, so nothing has to be read again. At the rank, save_lap_result()
 * raises a level's mark in the save and then works out the achievements from all marks.
 * award_lap_outfits() reads the same marks, but notes what it hands out in the options.
 */
#include "level/cycle/escape/lap_rules.h"

#include <span>

#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/objects/passages/doors.h"
#include "presentation/hud/unlock_card.h"
#include "sprites.h"

DEFINE_KIND(obj_helltoggle)

// ---- The switches ------------------------------------------------------------------------------

static constexpr const char *rules_file = "hellData.ini", *rules_section = "Cindermoor";

struct LapRule {
  const char* key;
  int LevelGlobals::*value;
  // Values run from 0 to one less than this. A rule with more than three choices would also need a
  // further entry in `materials` below.
  int choices;
};
static constexpr LapRule rules[] = {{"quorvex", &LevelGlobals::quorvex, 2},
                                    {"zembla", &LevelGlobals::zembla, 2},
                                    {"Checkpoint", &LevelGlobals::check_type, 3}};

void read_lap_rules() {
  // Without a readable file the Ini is empty, and each rule falls back on 0.
  const Ini ini = read_own_ini(rules_file).value_or(Ini());
  for (const LapRule& rule : rules) {
    const double choice = number_within(0, rule.choices - 1, ini, rules_file, rules_section, rule.key, 0);
    global.*rule.value = static_cast<int>(choice);
  }
}

obj_helltoggle::obj_helltoggle() {
  sprite = spr_helltoggle;
  frame_speed = 0;
  depth = 50;
}

void obj_helltoggle::create() {
  for (const LapRule& rule : rules)
    if (key == rule.key) rule_ = &rule;
  // touched_by() and draw() use rule_ without a check, so a switch must not stay without one.
  if (!rule_) {
    complain(placed_name(*this), " has the key \"", key, "\", which is no rule of the laps");
    return remove(*this);
  }
  scr_create_uparrowhitbox(*this);
}

void obj_helltoggle::touched_by(obj_player& player) {
  if (!player.key_up2 || !player.grounded || global.panic) return;
  // A reference into `global`, so the new choice holds at once. Three choices go 0, 1, 2 and back
  // to 0.
  int& value = global.*rule_->value;
  value = (value + 1) % rule_->choices;

  // Read afresh before writing, so that the other rules in the file keep their values.
  Ini ini = read_own_ini(rules_file).value_or(Ini());
  ini.set(rules_section, rule_->key, value);
  write_own_ini(rules_file, ini);
  static constexpr const char* materials[] = {"wood", "metal", "redmetal"};
  sound_event_one_shot(concat("event:/QVMsfx/difficulty/lapdifficulty", materials[value]));
}

void obj_helltoggle::draw() {
  const int value = global.*rule_->value;
  draw::sprite(sprite, value, x, y);
  if (!touching<obj_player1>()) return;
  draw::pen.font = lang_get_font("creditsfont");
  draw::pen.align_x = draw::Align::centre;
  draw::pen.align_y = draw::Align::bottom;
  // The text's key ends in the choice, as in "helltoggle_Checkpoint2".
  draw::text(x, y - 110, lang_get_value_newline(concat("helltoggle_", rule_->key, value)));
}

// ---- Marks -------------------------------------------------------------------------------------

// How far a run has come in a level, as the save keeps it. A perfect run had rank P.
enum LapMark { third_lap = 1, fourth_lap, perfect_third_lap, perfect_fourth_lap };
enum FifthLapMark { fifth_lap = 1, perfect_fifth_lap };  // kept apart from the others

// Puts the marks in order: a further lap beats a better rank.
static int worth(int mark) {
  // The stored numbers do not rank the marks: perfect_third_lap is stored as 3 but is worth 2,
  // while fourth_lap is stored as 2 and is worth 3. Compare marks only through this function. No
  // mark, or an unknown one, is worth 0 and loses to the rest.
  switch (mark) {
    case third_lap: return 1;
    case perfect_third_lap: return 2;
    case fourth_lap: return 3;
    case perfect_fourth_lap: return 4;
    default: return 0;
  }
}

static void save_lap_achievements(Ini& game) {
  // Relies on tower_levels listing the levels floor by floor: the group that starts at index 8
  // counts as floor 3.
  constexpr std::size_t levels_a_floor = 4;
  const std::span levels(tower_levels);
  for (std::size_t first = 0; first < levels.size(); first += levels_a_floor) {
    // Starts at the top, so that the weakest level decides. A floor with a perfect third lap in
    // one level and fourth laps in the others ends at 2, enough for the first achievement but not
    // for the second.
    int lowest = worth(perfect_fourth_lap);
    for (const char* level : levels.subspan(first, std::min(levels_a_floor, levels.size() - first)))
      lowest = std::min(lowest, worth(game.whole("LHRank", level)));
    const int floor = static_cast<int>(first / levels_a_floor) + 1;
    if (lowest >= worth(third_lap)) game.set("achievements", concat("lap3lapranks", floor), 1);
    if (lowest >= worth(fourth_lap)) game.set("achievements", concat("lap4lapranks", floor), 1);
  }
  if (std::ranges::all_of(levels, [&](const char* level) { return game.number("LHLap5", level) >= int{fifth_lap}; }))
    game.set("achievements", "lapmasterach", 1);
}

void save_lap_result(const std::string& level) {
  // global.laps is one less than the lap that the player is on: 2 means the third lap.
  if (global.laps < 2 || std::ranges::count(tower_levels, level) == 0) return;
  Ini& game = savesystem().ini_str;
  const bool perfect = global.rank == "p";
  const LapMark plain_mark = global.laps == 2 ? third_lap : fourth_lap;
  const LapMark perfect_mark = global.laps == 2 ? perfect_third_lap : perfect_fourth_lap;
  // With global.laps at 4 and rank P, the level gets perfect_fourth_lap here and perfect_fifth_lap
  // in its own section below.
  const int mark = perfect ? perfect_mark : plain_mark;
  if (worth(mark) > worth(game.whole("LHRank", level))) game.set("LHRank", level, mark);
  // A plain fifth lap must not replace a perfect one.
  if (global.laps >= 4 && game.whole("LHLap5", level) != perfect_fifth_lap)
    game.set("LHLap5", level, +(perfect ? perfect_fifth_lap : fifth_lap));
  // Comes last, since it reads back the marks just set.
  save_lap_achievements(game);
}

Sprite lap_badge() { return global.zembla ? spr_lapbadge_zembla : spr_lapbadge; }

void award_outfit(const char* name, Sprite pattern) {
  Ini& options = savesystem().ini_str_options;
  // The entry in the options keeps the card from being shown again on later calls.
  if (!options.flag("Palettes", name)) {
    options.set("Palettes", name, true);
    show_new_clothes(12, pattern);
  }
  gamesave_async_save_options();
}

void award_lap_outfits(const Ini& game) {
  bool lapped = true, perfect = true;
  for (const char* level : tower_levels) {
    const int mark = game.whole("LHRank", level);
    // One level without a fourth lap rules out both outfits. Rank P in all of them earns both,
    // since a perfect mark counts for `lapped` too.
    lapped &= mark == fourth_lap || mark == perfect_fourth_lap;
    perfect &= mark == perfect_fourth_lap;
  }
  if (lapped) award_outfit("lap", spr_pattern_lap);
  if (perfect) award_outfit("lapp", spr_pattern_lapp);
}
