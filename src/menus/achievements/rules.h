#pragma once
// The few shapes that nearly every achievement has, for the levels' own (rooms/current/), deeds.cpp and outfits.cpp.
//
//   count_to(10, "med2count", {Notice::enemy_parried, tells(1, obj_forknight::kind)})
//
// An event counts only in the level of its record, unless it is `anywhere` or the record has none.

#include <functional>

#include "menus/achievements/achievements.h"

using EventTest = std::function<bool(const notification&)>;
EventTest tells(std::size_t place, Told value);
EventTest tells_one_of(std::size_t place, std::vector<Told> values);
EventTest tells_at_least(std::size_t place, double least);
EventTest both(EventTest one, EventTest other);

struct Event {
  Notice type;
  EventTest test{};
  bool anywhere = false;
  bool is(const achievement_record& listener, const notification& news) const;
};
Event anywhere(Event event);

// What many listen for
Event died(const Kind& kind);
Event parried(const Kind& kind);
Event hurt_by(std::vector<Told> kinds);
Event broken(std::vector<Told> kinds);
Event shot_by_own(const Kind& shooter, const Kind& shot);
bool in_pizza_time(const notification&);
bool chef_is(int state);  // also in the hit-stop, at whose end an enemy dies

struct Rule {
  std::vector<const char*> counters{};  // begin at 0 with every run
  const char* own_counter = nullptr;    // begins anew only when the rule says so
  const char* saved_counter = nullptr;  // goes on for as long as the slot
  std::function<bool(achievement_record&, const notification&)> hears{};  // true: it is earned
  int every = 0;                                                          // frames from one look to the next
  std::function<bool(achievement_record&)> looks{};
};

Rule at_once(Event event);
Rule count_to(int goal, const char* counter, Event event);
Rule count_in_a_row(int goal, const char* counter, Event event, Event starts_anew);
Rule count_for_ever(int goal, const char* counter, Event event);
Rule end_with(int least, int most, const char* counter, Event event);  // so many of them when the level is ranked
inline Rule end_without(const char* counter, Event event) { return end_with(0, 0, counter, std::move(event)); }

// The achievements of a level. Their names are its key and a number, from 1.
struct Deed {
  int medal;  // on the sheet
  Rule rule;
};
struct SheetOfDeeds {
  Sprite picture;
  std::vector<Deed> deeds;
};

bool in_level(const achievement_record& listener);
bool ends_level(const achievement_record& listener, const notification& news);

// Registers a rule that calls `earned` when it is met. With an `outfit`, nothing for one that is owned.
achievement_record* add_rule(std::string name, Rule rule, AchievementCode earned, std::string_view outfit = "");
