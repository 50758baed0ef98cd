#pragma once

#include <deque>
#include <map>
#include <string>
#include <variant>
#include <vector>

#include "engine/files.h"
#include "engine/room.h"

// A counter or flag of one achievement.
struct achievement_variable {
  double init_value = 0, value = 0;
  bool save = false;  // goes into the save file; such names are unique among all achievements
  bool resettable = false;
};
struct achievement_record {
  std::string name;
  bool unlocked = false;
  std::map<std::string, achievement_variable> variables;
};
using Achievements = std::deque<achievement_record>;

// One value that comes with a notification: a number, a room, an instance by its identity.
struct Told : std::variant<double, std::string, Id, Room, Sprite, const Kind*> {
  using variant::variant;
  Told(int number) : variant(static_cast<double>(number)) {}
  Told(const Instance& instance) : variant(instance.id()) {}
  Told(const Kind& kind) : variant(&kind) {}
};
struct notification {
  int type = 0;
  std::vector<Told> payload;
};

// STAND-IN: the achievements themselves
struct obj_achievementtracker : Instance {
  KIND(obj_achievementtracker, Instance)
  Achievements achievements_update, achievements_notify;
  std::deque<notification> notify_queue;
  obj_achievementtracker() { persistent = true; }
  void step() override { notify_queue.clear(); }
};

// Tells that something happened in play: `notification_push(54, {current_room()})`.
void notification_push(int type, std::vector<Told> payload);
void achievement_reset_variables(Achievements& achievements);  // at the end of a run

void achievement_save_variables(const Achievements& achievements, Ini& game);
void achievements_load(Achievements& achievements, const Ini& game);

struct obj_confettieffect : Instance {
  KIND(obj_confettieffect, Instance)
};
