#pragma once
// What the rules of achievements are made of, for the levels' files in rooms/current/, deeds.cpp and outfit_rules.cpp.
//
//   count_to(10, "med2count", parried(obj_forknight::kind))   earned by the tenth parry of such a knight in one run
//
// An event counts only in the level of its achievement, unless it is `anywhere` or the achievement belongs to none.

#include <functional>
#include <string>
#include <vector>

#include "menus/achievements/achievements.h"

// ---- Events ------------------------------------------------------------------------------------

// Tests of the values that come with a notification. `place` says which of them is meant, counted from 0: it is
// `first_value`, or one of `told_at` (frame/notifications.h).
using EventTest = std::function<bool(const notification&)>;
inline constexpr std::size_t first_value = 0;
EventTest tells(std::size_t place, Told value);  // true if this value stands there
EventTest tells_one_of(std::size_t place, std::vector<Told> values);
EventTest tells_at_least(std::size_t place, double least);
EventTest both(EventTest one, EventTest other);
bool in_pizza_time(const notification&);

// A notice that passes the test, if there is one: {Notice::monster_destroyed, in_pizza_time}
struct Event {
  Notice type;
  EventTest test{};
  bool in_any_level = false;
  bool is(const achievement_record& listener, const notification& news) const;
};
Event anywhere(Event event);  // the same event in any level

Event died(const Kind& kind);
Event parried(const Kind& kind);
Event hurt_by(std::vector<Told> kinds);
Event broken(std::vector<Told> kinds);
Event shot_by_own(const Kind& shooter, const Kind& shot);  // a shooter is killed by its own shot

// ---- Rules -------------------------------------------------------------------------------------

// When an achievement is earned. A rule either hears notifications, or looks at the game every few frames.
struct Rule {
  std::vector<const char*> counters{};  // the names of its counters, which begin at 0
  enum { for_a_run, until_reset, in_the_save } counters_last = for_a_run;  // how long they count on

  // Each returns true when the achievement is earned.
  std::function<bool(achievement_record&, const notification&)> hears{};  // called with each notification
  int every = 0;                                                          // frames between two calls of `looks`
  std::function<bool(achievement_record&)> looks{};
};

Rule at_once(Event event);
Rule count_to(int goal, const char* counter, Event event);
Rule count_in_a_row(int goal, const char* counter, Event event, Event starts_anew);
Rule count_over_all_runs(int goal, const char* counter, Event event);
// Earned when the player ends the level with such a count: end_with({.most = 3}, "war1hurt", {Notice::player_hurt})
struct FinalCount {
  int least = 0, most = 0;
};
Rule end_with(FinalCount wanted, const char* counter, Event event);
inline Rule end_without(const char* counter, Event event) { return end_with({}, counter, std::move(event)); }

// Questions for rules with code of their own
bool in_level(const achievement_record& listener);
bool ends_level(const achievement_record& listener, const notification& news);
bool chef_is(int state);  // also counts the state before a hit-stop, because enemies die at its end

// ---- Achievements ------------------------------------------------------------------------------

// The achievements of a level. Each is named by the level's key and a number from 1, as "ruin1".
struct Deed {
  int medal;  // frame in the sheet
  Rule rule;
};
struct SheetOfDeeds {
  Sprite picture;
  std::vector<Deed> deeds;
};

// Adds an achievement that calls `earned` when its rule is met.
achievement_record& add_rule(std::string name, Rule rule, AchievementCode earned);
