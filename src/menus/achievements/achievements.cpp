#include "menus/achievements/achievements.h"

#include "frame/savesystem.h"
#include "frame/screen.h"
#include "frame/utilities.h"
#include "global.h"
#include "menus/achievements/deeds.h"
#include "menus/achievements/displays.h"
#include "presentation/hud/unlock_card.h"
#include "sprites.h"

DEFINE_KIND(obj_achievementtracker)

// Finds the tracker also while a pause has frozen it.
static obj_achievementtracker* the_tracker() {
  for (Instance* one : obj_achievementtracker::kind.members)
    if (one->alive()) return static_cast<obj_achievementtracker*>(one);
  return nullptr;
}

template <class Act>
static void each_record(Act act) {
  if (auto* tracker = the_tracker())
    for (Achievements* list : {&tracker->achievements_update, &tracker->achievements_notify})
      std::ranges::for_each(*list, act);
}

// The store's names follow those of the sheets: the first medal of `spr_achievement_beach` is "ACH_BEACH_1" there.
static std::string name_in_store(const achievement_record& record) {
  if (record.sprite == spr_achievement_bosses) return concat("ACH_BOSS_", record.index + 1);
  std::string sheet = std::string(record.sprite->name).substr(std::string_view("spr_achievement_").size());
  for (char& letter : sheet) letter = static_cast<char>(std::toupper(letter));
  return "ACH_" + sheet + "_" + record.name.back();
}

void obj_achievementtracker::create() {
  if (the_tracker() != this) return remove(*this);
  add_all_achievements();
  each_record([this](const achievement_record& record) {
    if (record.sprite) store_achievements[record.name] = name_in_store(record);
  });
}

static void show_unlock(Sprite picture, int frame) {
  auto& card = make<obj_cheftask>();
  card.achievement_spr = picture;
  card.achievement_index = frame;
  for (int piece = 0; piece < 10; ++piece)
    make<obj_confettieffect>(screensizer().actual_width - 100, screensizer().actual_height - 50);
}

void obj_achievementtracker::step() {
  for (achievement_record& record : achievements_update) {
    if (record.unlocked) continue;
    if (record.frames >= record.update_rate) {
      record.frames = 0;
      record.update_func(record);
    }
    ++record.frames;
  }
  hear_all();
  if (unlock_queue.empty() || exists<obj_cheftask>()) return;
  show_unlock(unlock_queue.front().first, unlock_queue.front().second);
  unlock_queue.pop_front();
}

void obj_achievementtracker::hear_all() {
  while (!notify_queue.empty()) {  // an unlock adds a notification of its own, which is passed on in the same loop
    const notification news = std::move(notify_queue.front());
    notify_queue.pop_front();
    for (achievement_record& record : achievements_notify)
      if (!record.unlocked) record.func(record, news);
  }
}

void obj_achievementtracker::save_unlocks() {
  if (unsaved_slot && unsaved_slot == savesystem().slot) gamesave_async_save();
  unsaved_slot = 0;
}

// ---- Records -----------------------------------------------------------------------------------

achievement_record& add_achievement_notify(std::string name, const AchievementCode& creation_code,
                                           AchievementRule func) {
  auto& record = the_tracker()->achievements_notify.emplace_back();
  record.name = std::move(name);
  record.func = std::move(func);
  if (creation_code) creation_code(record);
  return record;
}

achievement_record& add_achievement_update(std::string name, int update_rate, const AchievementCode& creation_code,
                                           AchievementCode update_func) {
  auto& record = the_tracker()->achievements_update.emplace_back();
  record.name = std::move(name);
  record.update_rate = update_rate;
  record.update_func = std::move(update_func);
  if (creation_code) creation_code(record);
  return record;
}

achievement_record* achievement_get_struct(std::string_view name) {
  achievement_record* found = nullptr;
  each_record([&](achievement_record& record) {
    if (!found && record.name == name) found = &record;
  });
  return found;
}

// ---- Unlocking ---------------------------------------------------------------------------------

// Tells the other rules and the player of a new medal, and asks for a save.
static void announce_and_save(const achievement_record& record) {
  obj_achievementtracker& tracker = *the_tracker();
  // Not by notification_push, which does nothing while the tracker is frozen.
  tracker.notify_queue.push_back({Notice::achievement_unlocked, {record.name}});
  tracker.unsaved_slot = savesystem().slot;
  tracker.alarms[obj_achievementtracker::save_alarm] = 2;
  tracker.unlock_queue.emplace_back(record.sprite, record.index);
}

void achievement_unlock(std::string_view name) {
  achievement_record* record = achievement_get_struct(name);
  if (!record || record->unlocked) return;
  trace("Achievement unlocked! ", name);
  record->unlocked = true;
  savesystem().ini_str.set("achievements", name, 1);
  announce_and_save(*record);
  for (auto& plaque : all<obj_achievementviewer>()) plaque.show_medal();
}

// The options file keeps the outfit, for all slots. The achievement is not saved: `unlocked` only stops its rule. An
// outfit that was owned already needs no card.
void palette_unlock(std::string_view name, std::string_view key, int palette, Sprite pattern) {
  Ini& options = savesystem().ini_str_options;
  const bool owned = options.flag("Palettes", key);
  options.set("Palettes", key, 1);
  gamesave_async_save_options();
  auto* record = achievement_get_struct(name);
  if (!record || record->unlocked) return;
  record->unlocked = true;
  if (!owned) show_new_clothes(palette, pattern);
}

// ---- Counters ----------------------------------------------------------------------------------

static double saved_count(const Ini& game, const std::string& name) {
  return std::max(game.number("achievements_variables", name), 0.0);
}

void achievement_save_variables(Ini& game) {
  each_record([&](const achievement_record& achievement) {
    for (const auto& [name, variable] : achievement.variables)
      if (variable.save) game.set("achievements_variables", name, variable.value);
  });
}

void achievements_load(const Ini& game) {
  each_record([&](achievement_record& achievement) {
    achievement.unlocked = game.flag("achievements", achievement.name);
    for (auto& [name, variable] : achievement.variables)
      if (variable.save) variable.value = saved_count(game, name);
  });
}

void achievement_reset_variables() {
  if (auto* tracker = the_tracker()) tracker->hear_all();  // notifications of the last frame belong to the old run
  each_record([](achievement_record& achievement) {
    for (auto& [name, variable] : achievement.variables)
      if (variable.resettable) variable.value = variable.init_value;
  });
}

static bool any_counter_is_unsaved() {
  bool found = false;
  each_record([&](const achievement_record& achievement) {
    for (const auto& [name, variable] : achievement.variables)
      found |= variable.save && variable.value != saved_count(savesystem().ini_str, name);
  });
  return found;
}

void save_achievements_now() {
  obj_achievementtracker* tracker = the_tracker();
  if (!tracker) return;
  tracker->hear_all();
  tracker->alarms[obj_achievementtracker::save_alarm].stop();
  tracker->save_unlocks();
  if (savesystem().slot && any_counter_is_unsaved()) gamesave_async_save();  // a save writes all counters
}
