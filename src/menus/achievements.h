#pragma once

#include <deque>
#include <map>
#include <string>

#include "engine/files.h"
#include "engine/world.h"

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

struct obj_achievementtracker : Instance {
  KIND(obj_achievementtracker, Instance)
  Achievements achievements_update, achievements_notify;
  obj_achievementtracker() { persistent = true; }
};

void achievement_save_variables(const Achievements& achievements, Ini& game);
void achievements_load(Achievements& achievements, const Ini& game);

struct obj_confettieffect : Instance {
  KIND(obj_confettieffect, Instance)
};
