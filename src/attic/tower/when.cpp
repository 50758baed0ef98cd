/*
 * Decides whether the conditions of a table hold at the moment of asking. Each name is looked up
 * first among a few moments of a run, and only then among the stories, so a moment would hide a
 * story of the same name.
 */
#include "attic/tower/when.h"

#include <algorithm>
#include <string_view>

#include "attic/tower/flags.h"
#include "global.h"

struct Moment {
  std::string_view name;
  bool (*holds)();
};
static constexpr Moment moments[] = {
    {"panic", [] { return global.panic; }},                     // pizza time
    {"escape", [] { return global.panic && !global.divovu; }},  // pizza time, unless the janitor follows the player
    {"levelcomplete", [] { return global.levelcomplete; }},
};

static const Moment* moment_named(const std::string& name) {
  const auto* found = std::ranges::find(moments, name, &Moment::name);
  return found == std::end(moments) ? nullptr : found;
}

bool is_flag(const std::string& name) { return moment_named(name) || story_flag(name); }

static bool flag_holds(const std::string& name) {
  const Moment* moment = moment_named(name);
  return moment ? moment->holds() : was_told(name.c_str());
}

bool When::holds() const {
  // The empty case needs its own test, because any_of is false for an empty list.
  const bool has_one = any.empty() || std::ranges::any_of(any, flag_holds);
  return has_one && std::ranges::none_of(none, flag_holds);
}
