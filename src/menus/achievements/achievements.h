#pragma once
// Achievements, and the tracker, which passes every notification to their rules. An achievement earns a medal, or an
// outfit. deeds.cpp adds them all; rules.h has what their rules are made of.

#include <deque>
#include <functional>
#include <map>
#include <string>
#include <string_view>
#include <utility>

#include "engine/files.h"
#include "frame/notifications.h"
#include "frame/texts.h"

// ---- Achievements ------------------------------------------------------------------------------

// A counter or flag of one achievement.
struct achievement_variable {
  double init_value = 0, value = init_value;
  bool save = false;        // kept in the save file, where no two achievements may share its name
  bool resettable = false;  // begins anew with each run
};

struct achievement_record;
using AchievementCode = std::function<void(achievement_record&)>;
using AchievementRule = std::function<void(achievement_record&, const notification&)>;

struct achievement_record {
  std::string name;
  bool unlocked = false;
  std::map<std::string, achievement_variable> variables;

  // An achievement either hears of what happens, or looks at the game every few frames. Only one of the two is set.
  AchievementRule func;         // called with every notification
  AchievementCode update_func;  // called every `update_rate` frames
  int update_rate = 0;
  int frames = 0;  // since the last call of `update_func`

  std::string level;  // the level in which its rule counts; empty: all
  Sprite sprite;      // the sheet with its medal; achievements that give clothes have none
  int index = 0;      // the medal's frame in the sheet

  void achievement_add_variable(const std::string& variable, achievement_variable how) { variables[variable] = how; }
  achievement_variable& achievement_get_variable(const std::string& variable) { return variables.at(variable); }
  double& counter(const std::string& variable) { return achievement_get_variable(variable).value; }
};
using Achievements = std::deque<achievement_record>;

struct obj_achievementtracker : Listener {
  KIND(obj_achievementtracker, Listener)
  Achievements achievements_update;                       // those with an `update_func`
  Achievements achievements_notify;                       // those with a `func`
  std::map<std::string, std::string> store_achievements;  // a medal's name -> its name in the store

  obj_achievementtracker() {
    persistent = true;
    visible = false;
  }
  void create() override;
  void alarm(int) override { save_unlocks(); }
  void step() override;
  void hear_all();                                 // passes on all notifications that wait
  void announce(const achievement_record& medal);  // tells the other rules, the player and the save
  void save_unlocks();                             // asks at once for the save for which an unlock still waits

 private:
  enum Alarms { save_alarm };
  std::deque<std::pair<Sprite, int>> unlock_queue;  // medals whose pop-up is still to come: sheet and frame
  int unsaved_slot = 0;                             // the slot with an unlock that the alarm will save; 0: none

  void show_next_unlock();
};

// Both need a tracker, and call `creation_code` once, with the new achievement.
achievement_record& add_achievement_notify(std::string name, const AchievementCode& creation_code,
                                           AchievementRule func);
achievement_record& add_achievement_update(std::string name, int update_rate, const AchievementCode& creation_code,
                                           AchievementCode update_func);
achievement_record* achievement_get_struct(std::string_view name);  // nullptr if there is none

// ---- Unlocking, and what the save keeps --------------------------------------------------------

void achievement_unlock(std::string_view name);  // wins a medal
// Wins an outfit, named `key`. `name` is that of its achievement, `palette` and `pattern` are its looks on the card.
void palette_unlock(std::string_view name, std::string_view key, int palette, Sprite pattern = {});

// These go over all achievements, also while a pause has frozen the tracker.
void achievement_reset_variables();  // called before and after a run
void achievement_save_variables(Ini& game);
void achievements_load(const Ini& game);
void save_achievements_now();  // asks at once for the save for which an unlock or a changed counter still waits

// Hooks for a store that keeps a list of achievements of its own. The game is in no such store yet.
inline void achievement_get_store_achievements() {}
inline void scr_store_unlock_achievement(std::string_view) { trace("Store API not initialized!"); }
