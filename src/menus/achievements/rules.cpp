/*
 * Small tests of a notification are combined into events, events into rules, and add_rule hands a
 * rule to the achievements together with the code to run when it is fulfilled. The closures hold
 * only fixed settings. Progress is kept in named counters of the achievement's record, so how long
 * it lasts is decided by the rule's `counters_last` and not by the closures.
 */
#include "menus/achievements/rules.h"

#include <algorithm>

#include "global.h"
#include "player/core/player.h"
#include "transformations/form.h"

// ---- Events ------------------------------------------------------------------------------------

EventTest tells(std::size_t place, Told value) { return tells_one_of(place, {std::move(value)}); }

EventTest tells_one_of(std::size_t place, std::vector<Told> values) {
  return [=](const notification& news) {
    return std::ranges::any_of(values, [&](const Told& value) { return news.has_at(place, value); });
  };
}

EventTest tells_at_least(std::size_t place, double least) {
  return [=](const notification& news) { return news.value_at<double>(place) >= least; };
}

EventTest both(EventTest one, EventTest other) {
  return [=](const notification& news) { return one(news) && other(news); };
}

bool in_level(const achievement_record& listener) {
  // The level is read at each event and not when the rule is built, because add_sheet fills it in
  // after add_rule has returned.
  return listener.level.empty() || listener.level == global.leveltosave;
}

bool ends_level(const achievement_record& listener, const notification& news) {
  // This compares with the key that the notification carries, and an empty level is no wildcard
  // here. A rule from end_with therefore needs a record with a level.
  return news.type == Notice::level_ranked && news.has_at(told_at::key_of_level, listener.level);
}

bool Event::is(const achievement_record& listener, const notification& news) const {
  // The type is compared first, because the test reads values by their place, and what stands
  // there depends on the type.
  return news.type == type && (in_any_level || in_level(listener)) && (!test || test(news));
}

Event anywhere(Event event) {
  event.in_any_level = true;
  return event;
}

bool chef_is(int state) {
  const auto* player = first<obj_player1>();
  return player && wears(*player, state);
}

bool in_pizza_time(const notification&) { return global.panic; }

Event died(const Kind& kind) { return {Notice::enemy_died, tells(told_at::kind_that_died, kind)}; }
Event parried(const Kind& kind) { return {Notice::enemy_parried, tells(told_at::kind_parried, kind)}; }

Event hurt_by(std::vector<Told> kinds) {
  return {Notice::player_hurt, tells_one_of(told_at::kind_that_hurt, std::move(kinds))};
}

Event broken(std::vector<Told> kinds) {
  return {Notice::counted_block_broken, tells_one_of(first_value, std::move(kinds))};
}

Event shot_by_own(const Kind& shooter, const Kind& shot) {
  return {Notice::killed_by_own_shot, both(tells(told_at::kind_shot, shooter), tells(told_at::kind_of_shot, shot))};
}

// ---- Rules -------------------------------------------------------------------------------------

Rule at_once(Event event) {
  return {.hears = [=](achievement_record& self, const notification& news) { return event.is(self, news); }};
}

Rule count_to(int goal, const char* counter, Event event) {
  return {.counters = {counter}, .hears = [=](achievement_record& self, const notification& news) {
            if (!event.is(self, news)) return false;
            ++self.counter(counter);
            // With a goal of 3, the third matching event makes this true, and so does each later
            // one until the counter is set back.
            return self.counter(counter) >= goal;
          }};
}

Rule count_in_a_row(int goal, const char* counter, Event event, Event starts_anew) {
  Rule rule = count_to(goal, counter, std::move(event));
  rule.hears = [=, counts = std::move(rule.hears)](achievement_record& self, const notification& news) {
    // The reset comes before the counting, so an event that matches both begins the new row: with
    // a goal of 3 and 2 counted, it leaves 1 and earns nothing.
    if (starts_anew.is(self, news)) self.counter(counter) = 0;
    return counts(self, news);
  };
  return rule;
}

Rule count_over_all_runs(int goal, const char* counter, Event event) {
  Rule rule = count_to(goal, counter, std::move(event));
  rule.counters_last = Rule::in_the_save;
  return rule;
}

Rule end_with(FinalCount wanted, const char* counter, Event event) {
  return {.counters = {counter}, .hears = [=](achievement_record& self, const notification& news) {
            // Counting comes before judging, so the ranking itself can be counted too. If 0 to 2
            // are wanted, a third event spoils the result, but this shows only when the level is
            // ranked.
            if (event.is(self, news)) ++self.counter(counter);
            if (!ends_level(self, news)) return false;
            const double count = self.counter(counter);
            return count >= wanted.least && count <= wanted.most;
          }};
}

achievement_record& add_rule(std::string name, Rule rule, AchievementCode earned) {
  // This closure refers to the parameter `rule`, so it can be called only until add_rule returns.
  // The closures below are kept for longer and copy the rule.
  const auto add_counters = [&rule](achievement_record& self) {
    // A counter that lasts `until_reset` gets neither flag, so the rule has to set it back itself,
    // as count_pumpkins does.
    const bool saved = rule.counters_last == Rule::in_the_save, of_a_run = rule.counters_last == Rule::for_a_run;
    for (const char* counter : rule.counters)
      self.achievement_add_variable(counter, {.save = saved, .resettable = of_a_run});
  };
  // `looks` takes precedence: a rule that has it is never notified, even if `hears` is set as
  // well.
  if (rule.looks)
    return add_achievement_update(std::move(name), rule.every, add_counters, [=](achievement_record& self) {
      if (rule.looks(self)) earned(self);
    });
  const auto hear = [=](achievement_record& self, const notification& news) {
    if (rule.hears(self, news)) earned(self);
  };
  return add_achievement_notify(std::move(name), add_counters, hear);
}
