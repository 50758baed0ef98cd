/*
 * Carries achievement counters between memory and the save file, and hands notifications to the
 * trackers. Only variables marked `save` are written or read; the `unlocked` flags are read here
 * but not written. `save` and `resettable` are independent of each other, so a saved counter may
 * still start anew when the variables are reset.
 */
#include "menus/achievements.h"

#include "devtools/roomcheck.h"
#include "frame/utilities.h"

DEFINE_KIND(obj_achievementtracker)
DEFINE_KIND(obj_confettieffect)

void achievement_save_variables(const Achievements& achievements, Ini& game) {
  for (const achievement_record& achievement : achievements)
    for (const auto& [name, variable] : achievement.variables)
      if (variable.save) game.set("achievements_variables", name, variable.value);
}

void achievements_load(Achievements& achievements, const Ini& game) {
  for (achievement_record& achievement : achievements) {
    achievement.unlocked = game.flag("achievements", achievement.name);
    // A counter without an entry in the file falls back to its `init_value`.
    for (auto& [name, variable] : achievement.variables)
      if (variable.save) variable.value = game.number("achievements_variables", name, variable.init_value);
  }
}

void achievement_reset_variables(Achievements& achievements) {
  for (achievement_record& achievement : achievements)
    for (auto& [name, variable] : achievement.variables)
      if (variable.resettable) variable.value = variable.init_value;
}

void notification_push(int type, std::vector<Told> payload) {
  if (exists<obj_roomcheck>()) return;  // it only passes through: nothing that happens there counts
  trace("Pushing notification: ", type);
  // Each tracker gets its own copy of the payload.
  for (auto& tracker : all<obj_achievementtracker>()) tracker.notify_queue.push_back({type, payload});
}
