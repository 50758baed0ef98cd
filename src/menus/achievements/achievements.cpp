/*
 * Runs the achievements: in each step the tracker first calls the rules that look at the game,
 * then passes the waiting notifications to the others, then shows at most one unlock card. A medal
 * is won through `achievement_unlock`, which marks the record, sets its flag in `ini_str` and has
 * the tracker queue a notification, a card and a delayed save. Records are reached through
 * `each_record`, which does nothing without a living tracker. Counters marked `save` are compared
 * with `ini_str` to tell whether a save is due.
 */
#include "menus/achievements/achievements.h"

#include <algorithm>
#include <cctype>
#include <tuple>

#include "frame/savesystem.h"
#include "frame/screen.h"
#include "frame/utilities.h"
#include "global.h"
#include "menus/achievements/captioned.h"
#include "menus/achievements/deeds.h"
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
  // The medal with index 0 becomes ACH_BOSS_1.
  if (record.sprite == spr_achievement_bosses) return concat("ACH_BOSS_", record.index + 1);
  // The sheet's name must begin with this prefix, which is cut off by its length alone. The number
  // at the end is just the last character of the record's name.
  std::string sheet = std::string(record.sprite->name).substr(std::string_view("spr_achievement_").size());
  for (char& letter : sheet) letter = static_cast<char>(std::toupper(letter));
  return "ACH_" + sheet + "_" + record.name.back();
}

void obj_achievementtracker::create() {
  // The functions that add achievements write to the tracker that is found first, so a second
  // tracker has to go before it adds them all again.
  if (the_tracker() != this) return remove(*this);
  add_all_achievements();
  each_record([this](const achievement_record& record) {
    if (record.sprite) store_achievements[record.name] = name_in_store(record);
  });
}

// Calls the rule of an achievement once every `update_rate` frames.
static void look_at_game(achievement_record& record) {
  // With an `update_rate` of 3 the count reaches 3 after three steps, so the rule runs in steps 4,
  // 7, 10 and so on.
  if (record.frames >= record.update_rate) {
    record.frames = 0;
    record.update_func(record);
  }
  ++record.frames;
}

void obj_achievementtracker::step() {
  for (achievement_record& record : achievements_update)
    if (!record.unlocked) look_at_game(record);
  // Comes after the rules above, so that a notification they leave in the queue is heard in the
  // same step.
  hear_all();
  // A card that still exists holds back the next one.
  if (!unlock_queue.empty() && !exists<obj_cheftask>()) show_next_unlock();
}

void obj_achievementtracker::hear_all() {
  while (!notify_queue.empty()) {  // an unlock adds a notification of its own, which is passed on in the same loop
    // Taken out of the queue before the rules run, since they may add more at its end.
    const notification news = std::move(notify_queue.front());
    notify_queue.pop_front();
    for (achievement_record& record : achievements_notify)
      if (!record.unlocked) record.func(record, news);
  }
}

void obj_achievementtracker::show_next_unlock() {
  auto& card = make<obj_cheftask>();
  std::tie(card.achievement_spr, card.achievement_index) = unlock_queue.front();
  unlock_queue.pop_front();
  const double beside_card = screensizer().actual_width - 100, at_its_foot = screensizer().actual_height - 50;
  for (int piece = 0; piece < 10; ++piece) make<obj_confettieffect>(beside_card, at_its_foot);
}

void obj_achievementtracker::announce(const achievement_record& medal) {
  // Not by notification_push, which does nothing while the tracker is frozen.
  notify_queue.push_back({Notice::achievement_unlocked, {medal.name}});
  // The save is bound to this slot: if another one is current when the alarm rings, `save_unlocks`
  // writes nothing.
  unsaved_slot = savesystem().slot;
  alarms[save_alarm] = 2;  // one save for all unlocks of a moment
  unlock_queue.emplace_back(medal.sprite, medal.index);
}

void obj_achievementtracker::save_unlocks() {
  alarms[save_alarm].stop();
  if (unsaved_slot && unsaved_slot == savesystem().slot) gamesave_async_save();
  unsaved_slot = 0;
}

// ---- Records -----------------------------------------------------------------------------------

static achievement_record& add(Achievements& list, achievement_record record, const AchievementCode& creation_code) {
  // A deque leaves its elements in place when it grows at the end, so references to earlier
  // records stay valid.
  achievement_record& added = list.emplace_back(std::move(record));
  if (creation_code) creation_code(added);
  return added;
}

achievement_record& add_achievement_notify(std::string name, const AchievementCode& creation_code,
                                           AchievementRule func) {
  return add(the_tracker()->achievements_notify, {.name = std::move(name), .func = std::move(func)}, creation_code);
}

achievement_record& add_achievement_update(std::string name, int update_rate, const AchievementCode& creation_code,
                                           AchievementCode update_func) {
  achievement_record record{.name = std::move(name), .update_func = std::move(update_func), .update_rate = update_rate};
  return add(the_tracker()->achievements_update, std::move(record), creation_code);
}

achievement_record* achievement_get_struct(std::string_view name) {
  achievement_record* found = nullptr;
  each_record([&](achievement_record& record) {
    // `each_record` cannot stop early; `!found` keeps the first match, and `achievements_update`
    // is searched before `achievements_notify`.
    if (!found && record.name == name) found = &record;
  });
  return found;
}

// ---- Unlocking ---------------------------------------------------------------------------------

void achievement_unlock(std::string_view name) {
  achievement_record* record = achievement_get_struct(name);
  if (!record || record->unlocked) return;
  trace("Achievement unlocked! ", name);
  record->unlocked = true;
  savesystem().ini_str.set("achievements", name, 1);
  // The record came from the tracker's own lists, so there is a tracker here.
  the_tracker()->announce(*record);
  for (auto& plaque : all<obj_achievementviewer>()) plaque.show_medal();
}

// The options file keeps the outfit, for all slots. The achievement is not saved: `unlocked` only stops its rule. An
// outfit that was owned already needs no card.
void palette_unlock(std::string_view name, std::string_view key, int palette, Sprite pattern) {
  Ini& options = savesystem().ini_str_options;
  // Read before the flag is set below, or every outfit would seem to be owned already.
  const bool owned = options.flag("Palettes", key);
  options.set("Palettes", key, 1);
  gamesave_async_save_options();
  // The outfit is kept even if no achievement has this name.
  auto* record = achievement_get_struct(name);
  if (!record || record->unlocked) return;
  record->unlocked = true;
  if (!owned) show_new_clothes(palette, pattern);
}

// ---- Counters ----------------------------------------------------------------------------------

template <class Act>
static void each_saved_counter(Act act) {
  each_record([&](achievement_record& record) {
    for (auto& [name, variable] : record.variables)
      if (variable.save) act(name, variable.value);
  });
}

static double saved_count(const Ini& game, const std::string& name) {
  // A negative count is read as 0, both on loading and in the search for unsaved changes.
  return std::max(game.number("achievements_variables", name), 0.0);
}

void achievement_save_variables(Ini& game) {
  each_saved_counter([&](const std::string& name, double value) { game.set("achievements_variables", name, value); });
}

void achievements_load(const Ini& game) {
  // Overwrites the flag in both directions, so unlocks of a slot loaded before do not carry over.
  each_record([&](achievement_record& record) { record.unlocked = game.flag("achievements", record.name); });
  each_saved_counter([&](const std::string& name, double& value) { value = saved_count(game, name); });
}

void achievement_reset_variables() {
  if (auto* tracker = the_tracker()) tracker->hear_all();  // notifications of the last frame belong to the old run
  each_record([](achievement_record& record) {
    for (auto& [name, variable] : record.variables)
      if (variable.resettable) variable.value = variable.init_value;
  });
}

static bool any_counter_is_unsaved() {
  bool found = false;
  const Ini& game = savesystem().ini_str;
  each_saved_counter([&](const std::string& name, double value) { found |= value != saved_count(game, name); });
  return found;
}

void save_achievements_now() {
  obj_achievementtracker* tracker = the_tracker();
  if (!tracker) return;
  // Waiting notifications may still unlock a medal or change a counter, so they are heard before
  // anything is compared or saved.
  tracker->hear_all();
  tracker->save_unlocks();
  if (savesystem().slot && any_counter_is_unsaved()) gamesave_async_save();  // a save writes all counters
}
