/*
 * Lets the player choose the rules of the laps at switches, and keeps his choices in a file. The
 * table `rules` drives it all: read_lap_rules() copies the file into the fields of `global` that
 * the table names, and each switch finds its row by key, then changes field and file together.
 */
#include "level/cycle/escape/lap_switches.h"

#include <algorithm>
#include <iterator>

#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/own_files.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/objects/passages/doors.h"
#include "sprites.h"

DEFINE_KIND(obj_helltoggle)

static constexpr const char *rules_file = "hellData.ini", *rules_section = "Cindermoor";

struct LapRule {
  const char* key;  // in the file
  int LevelGlobals::*value;
  // Choices count from 0, so the highest is one less than this.
  int choices;
};
static constexpr LapRule rules[] = {
    {.key = "quorvex", .value = &LevelGlobals::quorvex, .choices = 2},        // whether the extended rules hold
    {.key = "zembla", .value = &LevelGlobals::zembla, .choices = 2},          // whether a lap has the next one's music
    {.key = "Checkpoint", .value = &LevelGlobals::check_type, .choices = 3},  // which laps begin anew from a checkpoint
};

static constexpr const char* materials[] = {"wood", "metal", "redmetal"};  // of a switch, by the choice that it shows
// The choice is the index into `materials`, so a rule with a fourth choice does not compile until
// it has a material.
static_assert(std::ranges::max(rules, {}, &LapRule::choices).choices == std::ssize(materials));

void read_lap_rules() {
  const Ini ini = read_own_ini(rules_file).value_or(Ini());
  for (const LapRule& rule : rules) {
    const double choice = number_within(0, rule.choices - 1, ini, {rules_file, rules_section, rule.key}, 0);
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
    if (key == rule.key) own_rule = &rule;
  // The other methods use own_rule unchecked, so a switch without a rule has to go.
  if (!own_rule) {
    complain(placed_name(*this), " has the key \"", key, "\", which is no rule of the laps");
    return remove(*this);
  }
  scr_create_uparrowhitbox(*this);
}

void obj_helltoggle::touched_by(obj_player& player) {
  if (!player.key_up2 || !player.grounded) return;
  int& value = global.*own_rule->value;
  value = (value + 1) % own_rule->choices;
  // The whole file is written back, so it is read first to keep the other rules' values.
  Ini ini = read_own_ini(rules_file).value_or(Ini());
  ini.set(rules_section, own_rule->key, value);
  write_own_ini(rules_file, ini);
  sound_event_one_shot(concat("event:/QVMsfx/difficulty/lapdifficulty", materials[value]));
}

void obj_helltoggle::draw() {
  const int value = global.*own_rule->value;
  draw::sprite(sprite, value, x, y);
  if (!touching<obj_player1>()) return;
  draw::pen.font = lang_get_font("creditsfont");
  draw::pen.align_x = draw::Align::centre;
  draw::pen.align_y = draw::Align::bottom;
  constexpr double above_switch = 110;
  // Each choice has its own text, such as "helltoggle_zembla1".
  draw::text(x, y - above_switch, lang_get_value_newline(concat("helltoggle_", own_rule->key, value)));
}
