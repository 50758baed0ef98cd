// Judges whether a played run ends as its file says.

#include <sstream>

#include "devtools/key_script.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "menus/achievements/achievements.h"
#include "tools/rooms/runs.h"
#include "tools/rooms/saved_value.h"

double clock_left(const std::vector<Leg>& legs) {
  double left = 0;
  for (const Leg& leg : legs)
    if (leg.clock > 0) left = leg.clock;  // 0 in a leg without an escape
  return left;
}

namespace {

// A run that has been played to its end
struct Ended {
  const PlayedRun& run;
  const std::vector<Leg>& legs;
  const Ini& saved;

  int most(int Leg::*figure) const { return std::ranges::max(legs, {}, figure).*figure; }

  int seconds() const {  // rounded up
    int frames = 0;
    for (const Leg& leg : legs) frames += leg.frames;
    return (frames + 59) / 60;
  }

  // "he bumps in ruin_3 (fast.run:12)", or nothing if that has never happened
  std::string first_time(auto Leg::*mishap, const char* what) const {
    const auto leg = std::ranges::find_if(legs, [&](const Leg& one) { return one.*mishap != 0; });
    if (leg == legs.end()) return "";
    return concat("he ", what, " in ", leg->room, " (", run.lines[leg - legs.begin()].place, ")");
  }
};

template <class... Values>
std::string unless(bool right, const Values&... instead) {
  return right ? "" : concat(instead...);
}

std::string instead_of_number(int found, const std::string& wanted) {
  return unless(found == whole_number(wanted), "it has ", found);
}

std::string instead_of_saved(const Ended& game, const std::string& wanted) {
  const SavedValue value = saved_value(wanted);
  const int found = game.saved.whole(value.section, value.key);
  return unless(value.number ? found == *value.number : found != 0, "it is ", found);
}

std::string locked_achievements(const Ended&, const std::string& wanted) {
  std::string locked;
  std::istringstream names(wanted);
  for (std::string name; std::getline(names, name, ',');) {
    const auto* record = achievement_get_struct(name);
    if (!record || !record->unlocked) locked += " " + name;
  }
  return unless(locked.empty(), "it lacks", locked);
}

// What a run can end with. `instead` tells what it has ended with in place of `wanted`, or nothing if they agree.
constexpr struct {
  std::string_view name;
  std::string (*instead)(const Ended& game, const std::string& wanted);
} endings[] = {
    {"rank",
     [](const Ended& game, const std::string& wanted) {
       const std::string rank = game.saved.text("Ranks", game.run.level);
       return unless(rank == wanted, "it has \"", rank, "\"");
     }},
    {"toppins",
     [](const Ended& game, const std::string& wanted) { return instead_of_number(game.most(&Leg::toppins), wanted); }},
    {"secrets",
     [](const Ended& game, const std::string& wanted) {
       return instead_of_number(game.saved.whole("Secret", game.run.level), wanted);
     }},
    {"laps",
     [](const Ended& game, const std::string& wanted) { return instead_of_number(game.most(&Leg::laps), wanted); }},
    {"treasure",
     [](const Ended& game, const std::string&) {
       return unless(game.saved.flag("Treasure", game.run.level), "it has none");
     }},
    {"combo",
     [](const Ended& game, const std::string& wanted) {
       const int best = game.most(&Leg::best_combo);
       return unless(best >= whole_number(wanted), "its best is ", best);
     }},
    {"unhurt", [](const Ended& game, const std::string&) { return game.first_time(&Leg::wounds, "is hurt"); }},
    {"unbroken",
     [](const Ended& game, const std::string&) {
       return game.first_time(&Leg::bumps, "bumps") + game.first_time(&Leg::dropped_combo, "drops the combo");
     }},
    {"saved", instead_of_saved},
    {"seconds",
     [](const Ended& game, const std::string& wanted) {
       return unless(game.seconds() <= whole_number(wanted), "it takes ", game.seconds());
     }},
    {"spare",
     [](const Ended& game, const std::string& wanted) {
       const double left = clock_left(game.legs);
       return unless(left <= whole_number(wanted), "it has ", pixel(left));
     }},
    {"achievements", locked_achievements},
};

// `end` is a word of the run's file, such as "rank=p".
std::string instead_of(const std::string& end, const Ended& game) {
  const std::size_t equals = end.find('=');
  const auto* ending = std::ranges::find(endings, end.substr(0, equals), [](auto& one) { return one.name; });
  if (ending == std::end(endings)) return "no run can end so";
  return ending->instead(game, end.substr(equals + 1));
}

}  // namespace

std::vector<std::string> misses(const PlayedRun& run, const std::vector<Leg>& legs) {
  if (legs.empty()) return {concat(run.level, "/", run.name, ".run: it has no lines")};
  if (!legs.back().fault.empty()) return {legs.back().fault};
  const Ended game{run, legs, savesystem().ini_str};
  std::vector<std::string> missed;
  for (const std::string& end : run.ends) {
    const std::string instead = instead_of(end, game);
    if (!instead.empty()) missed.push_back(concat(run.level, "/", run.name, ".run must end with ", end, ": ", instead));
  }
  return missed;
}
