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

static constexpr const char *file = "hellData.ini", *section = "Cindermoor";

struct LapRule {
  const char* key;
  int LevelGlobals::*value;
  int choices;
};
static constexpr LapRule rules[] = {{"quorvex", &LevelGlobals::quorvex, 2},
                                    {"zembla", &LevelGlobals::zembla, 2},
                                    {"Checkpoint", &LevelGlobals::check_type, 3}};

void read_lap_rules() {
  const Ini ini = read_own_ini(file).value_or(Ini());
  for (const LapRule& rule : rules)
    global.*rule.value = static_cast<int>(number_within(0, rule.choices - 1, ini, file, section, rule.key, 0));
}

obj_helltoggle::obj_helltoggle() {
  sprite = spr_helltoggle;
  frame_speed = 0;
  depth = 50;
}

void obj_helltoggle::create() {
  for (const LapRule& rule : rules)
    if (key == rule.key) rule_ = &rule;
  if (!rule_) {
    complain(placed_name(*this), " has the key \"", key, "\", which is no rule of the laps");
    return remove(*this);
  }
  scr_create_uparrowhitbox(*this);
}

void obj_helltoggle::touched_by(obj_player& player) {
  if (!player.key_up2 || !player.grounded || global.panic) return;
  int& value = global.*rule_->value;
  value = (value + 1) % rule_->choices;

  Ini ini = read_own_ini(file).value_or(Ini());
  ini.set(section, rule_->key, value);
  write_own_ini(file, ini);
  static constexpr const char* stuff[] = {"wood", "metal", "redmetal"};
  sound_event_one_shot(concat("event:/QVMsfx/difficulty/lapdifficulty", stuff[value]));
}

void obj_helltoggle::draw() {
  const int value = global.*rule_->value;
  draw::sprite(sprite, value, x, y);
  if (!touching<obj_player1>()) return;
  draw::pen.font = lang_get_font("creditsfont");
  draw::pen.align_x = draw::Align::centre;
  draw::pen.align_y = draw::Align::bottom;
  draw::text(x, y - 110, lang_get_value_newline(concat("helltoggle_", rule_->key, value)));
}

// ---- Marks -------------------------------------------------------------------------------------

// 1 and 3 are the third lap without and with rank P, 2 and 4 the fourth. A further lap beats a better rank.
static int worth(int mark) {
  static constexpr int order[] = {0, 1, 3, 2, 4};
  return mark >= 0 && mark <= 4 ? order[mark] : 0;
}

static void save_lap_achievements(Ini& game) {
  const std::span levels(tower_levels);
  for (std::size_t first = 0; first < levels.size(); first += 4) {
    int least = worth(4);
    for (const char* level : levels.subspan(first, std::min<std::size_t>(4, levels.size() - first)))
      least = std::min(least, worth(game.whole("LHRank", level)));
    const int world = static_cast<int>(first) / 4 + 1;
    if (least >= worth(1)) game.set("achievements", concat("lap3lapranks", world), 1);
    if (least >= worth(2)) game.set("achievements", concat("lap4lapranks", world), 1);
  }
  if (std::ranges::all_of(levels, [&](const char* level) { return game.number("LHLap5", level) >= 1; }))
    game.set("achievements", "lapmasterach", 1);
}

void save_lap_result(const std::string& level) {
  if (global.laps < 2 || std::ranges::count(tower_levels, level) == 0) return;
  Ini& game = savesystem().ini_str;
  const bool perfect = global.rank == "p";
  const int mark = (global.laps == 2 ? 1 : 2) + (perfect ? 2 : 0);
  if (worth(mark) > worth(game.whole("LHRank", level))) game.set("LHRank", level, mark);
  if (global.laps >= 4 && game.whole("LHLap5", level) != 2) game.set("LHLap5", level, perfect ? 2 : 1);
  save_lap_achievements(game);
}

Sprite lap_badge() { return global.zembla ? spr_lapbadge_zembla : spr_lapbadge; }

void award_outfit(const char* name, Sprite pattern) {
  Ini& options = savesystem().ini_str_options;
  if (!options.flag("Palettes", name)) {
    options.set("Palettes", name, true);
    show_new_clothes(12, pattern);
  }
  gamesave_async_save_options();
}

void award_lap_outfits(const Ini& game) {
  constexpr int lap4 = 2, lap4_perfect = 4;
  bool lapped = true, perfect = true;
  for (const char* level : tower_levels) {
    const int mark = game.whole("LHRank", level);
    lapped &= mark == lap4 || mark == lap4_perfect;
    perfect &= mark == lap4_perfect;
  }
  if (lapped) award_outfit("lap", spr_pattern_lap);
  if (perfect) award_outfit("lapp", spr_pattern_lapp);
}
