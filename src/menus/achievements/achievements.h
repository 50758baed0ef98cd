#pragma once
// The tracker offers every notification to the rules of the achievements. Which there are stands in deeds.cpp and
// outfits.cpp, in the words of rules.h.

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
  double init_value = 0, value = init_value;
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
  std::string level;  // where its rule listens; empty: everywhere
  Sprite sprite;      // the sheet with its medal, for card, pause and plaque alike. Clothes have none
  int index = 0;      // the medal's picture

  void achievement_add_variable(const std::string& variable, achievement_variable how) { variables[variable] = how; }
  achievement_variable& achievement_get_variable(const std::string& variable) { return variables.at(variable); }
  double& counter(const std::string& variable) { return achievement_get_variable(variable).value; }
};
using Achievements = std::deque<achievement_record>;

struct obj_achievementtracker : Listener {
  KIND(obj_achievementtracker, Listener)
  Achievements achievements_update, achievements_notify;
  std::deque<std::pair<Sprite, int>> unlock_queue;  // pictures that wait for their pop-up
  int unsaved_slot = 0;                             // has an unlock that alarm 0 is to save
  std::map<std::string, std::string> store_achievements;  // what a shop would call them

  obj_achievementtracker() { persistent = true, visible = false; }
  void create() override;
  void alarm(int which) override;
  void step() override;
  void hear_all();  // what has been told so far
};

// Adding one needs a tracker. Without `notify` it is won with clothes, `section` and `key` are those of the options
// file, and nothing is added if that has them already.
achievement_record* add_achievement_notify(std::string name, const AchievementCode& creation_code,
                                           AchievementRule func, bool notify = true, std::string_view section = "",
                                           std::string_view key = "");
achievement_record& add_achievement_update(std::string name, int update_rate, const AchievementCode& creation_code,
                                           AchievementCode update_func);
achievement_record* achievement_get_struct(std::string_view name);  // or nothing

// "sranks1": every one of these levels has that rank or a better one.
void add_rank_achievements(int world, const std::string& rank, Sprite sprite, int frame,
                           std::vector<std::string> levels);
void add_boss_achievements(std::string name, Room bossroom, Sprite sprite, int frame);  // beaten unhurt
void add_secrets_achievement(const std::string& suffix, std::vector<std::string> levels);
bool ranks_at_least(const std::string& level, std::string_view rank);  // in the slot

void achievement_unlock(std::string_view name);
void palette_unlock(std::string_view name, std::string_view key, int palette, Sprite pattern = {});

// For all records at once. They work also while a pause has frozen the tracker.
void achievement_reset_variables();  // before and after a run
void achievement_save_variables(Ini& game);
void achievements_load(const Ini& game);
void hurry_achievements();  // asks now for the save that an unlock or a changed counter is waiting for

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

// An unseen area that tells of the end of each enemy who stood on it when the room began.
struct obj_achievement_enemiesdead : Instance {
  KIND(obj_achievement_enemiesdead, Instance)
  std::vector<std::pair<AnyRef, const Kind*>> baddie_arr;
  obj_achievement_enemiesdead();
  void create() override { alarms[0] = 2; }
  void alarm(int which) override;
  void step() override;
};
