#pragma once
// The tracker offers every notification to the rules of the achievements.
//
//   add_achievement_notify(
//       "taunts", [](achievement_record& self) { self.achievement_add_variable("taunts_count", 0, true); },
//       [](achievement_record& self, const notification& news) {
//         if (news.type == Notice::taunted && ++self.achievement_get_variable("taunts_count").value >= 50)
//           achievement_unlock(self.name, "Show-off", spr_achievement_entrance, 2);
//       });

#include <deque>
#include <functional>
#include <map>
#include <string>
#include <vector>

#include "engine/files.h"
#include "engine/room.h"
#include "frame/notifications.h"

// ---- Achievements ------------------------------------------------------------------------------

// A counter or flag of one achievement.
struct achievement_variable {
  double init_value = 0, value = 0;
  bool save = false;  // goes into the save file; such names are unique among all achievements
  bool resettable = false;
};

struct achievement_record;
using AchievementCode = std::function<void(achievement_record&)>;
using AchievementRule = std::function<void(achievement_record&, const notification&)>;

struct achievement_record {
  std::string name;
  bool unlocked = false;
  std::map<std::string, achievement_variable> variables;
  AchievementRule func;         // hears every notification,
  AchievementCode update_func;  // or looks at the world by itself
  int update_rate = 0, frames = 0;

  achievement_variable& achievement_add_variable(const std::string& variable, double init_value, bool save = false,
                                                 bool resettable = false);
  achievement_variable& achievement_get_variable(const std::string& variable) { return variables.at(variable); }
};
using Achievements = std::deque<achievement_record>;

// STAND-IN: it knows no achievement yet
struct obj_achievementtracker : Listener {
  KIND(obj_achievementtracker, Listener)
  Achievements achievements_update, achievements_notify;
  std::deque<std::pair<Sprite, int>> unlock_queue;  // pictures that wait for their pop-up
  int unsaved_slot = 0;                             // has an unlock that alarm 0 is to save

  obj_achievementtracker() { persistent = true, visible = false; }
  void create() override;
  void alarm(int which) override;
  void step() override;
};

// Without `notify` it is one for clothes: nothing is registered when the options own them under that key.
achievement_record* add_achievement_notify(std::string name, const AchievementCode& creation_code,
                                           AchievementRule func, bool notify = true, std::string_view section = "",
                                           std::string_view key = "");
achievement_record& add_achievement_update(std::string name, int update_rate, const AchievementCode& creation_code,
                                           AchievementCode update_func);
achievement_record* achievement_get_struct(std::string_view name);

// "sranks1": every one of these levels has that rank or a better one.
void add_rank_achievements(int world, const std::string& rank, Sprite sprite, int frame,
                           std::vector<std::string> levels);
void add_boss_achievements(std::string name, Room bossroom, Sprite sprite, int frame);  // beaten unhurt
void add_secrets_achievement(const std::string& suffix, std::vector<std::string> levels);

void achievement_unlock(std::string_view name, std::string_view title, Sprite sprite, int frame = 0);
void palette_unlock(std::string_view name, std::string_view key, int palette, Sprite pattern = {});

// Of all records, also while a pause has frozen their tracker
void achievement_reset_variables();  // at the end of a run
void achievement_save_variables(Ini& game);
void achievements_load(const Ini& game);
void hurry_achievements();  // an unlock asks for its save two frames later, and a pause stops that count

// Where a shop's own list of achievements would be kept in step. There is no shop.
inline void achievement_get_store_achievements() {}
inline void scr_store_unlock_achievement(std::string_view) { debug_line("Store API not initialized!"); }

// ---- In rooms (achievement_things.cpp) ---------------------------------------------------------

// An unseen area that tells, once a run, what a room's script has it watch for.
struct obj_achievement_custom : Instance {
  KIND(obj_achievement_custom, Instance)
  std::function<void(obj_achievement_custom&)> watch;
  bool active = false;  // it has told
  obj_achievement_custom();
  void room_start() override;
  void step() override;
};
void scr_custom_notification_destructibles(obj_achievement_custom& area);  // that nothing in it is left to break

// A plaque in the tower.
struct obj_achievementviewer : Instance {
  KIND(obj_achievementviewer, Instance)
};
