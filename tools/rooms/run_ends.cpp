// Judges whether a played run ends as its file says.

#include <sstream>

#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "menus/achievements/achievements.h"
#include "tools/rooms/runs.h"

// Compares a played run with the words behind "ends" in its file and puts each difference into a
// sentence. `misses` is the way in: it bundles run, legs and save as an Ended, and fault_of finds
// the function for each word in the table `endings`. An empty string means agreement all the way
// up. The clock that is left is the last one above 0, so legs without an escape do not wipe it
// out.
double clock_left(const std::vector<Leg>& legs) {
  double left = 0;
  for (const Leg& leg : legs)
    if (leg.clock > 0) left = leg.clock;  // 0 in a leg without an escape
  return left;
}

namespace {

// A run that has been played to its end
struct Ended {
  // Only references are held, so run, legs and save must outlive this object.
  const PlayedRun& run;
  const std::vector<Leg>& legs;
  const Ini& saved;

  // Needs at least one leg, which `misses` makes sure of before it builds an Ended.
  int highest(int Leg::*figure) const { return std::ranges::max(legs, {}, figure).*figure; }

  // 120 frames make 179 / 60 = 2 seconds, 121 make 180 / 60 = 3.
  int seconds() const {  // rounded up
    constexpr int second = 60;  // frames
    int frames = 0;
    for (const Leg& leg : legs) frames += leg.frames;
    return (frames + second - 1) / second;
  }

  // "he bumps in ruin_3 (ruin/fast.run:12)", or nothing if that has never happened
  std::string first_time(auto Leg::*mishap, const char* what) const {
    // The leg's index also finds its line, so the legs must be in the order of the run's lines,
    // one for each.
    const auto leg = std::ranges::find_if(legs, [&](const Leg& one) { return one.*mishap != 0; });
    if (leg == legs.end()) return "";
    return concat("he ", what, " in ", leg->room, " (", run.lines[leg - legs.begin()].place, ")");
  }
};

template <class... Values>
std::string fault_unless(bool right, const Values&... fault) {
  return right ? "" : concat(fault...);
}

// ---- What a run can end with -------------------------------------------------------------------
// Each function compares the game with the word behind the "=", and returns nothing if they agree.

std::string wrong_number(int found, const std::string& wanted) {
  return fault_unless(found == whole_number(wanted), "it has ", found);
}
// The figure is a template argument because the table holds plain function pointers, which cannot
// carry a pointer to a member along.
template <int Leg::*figure>
std::string wrong_figure(const Ended& game, const std::string& wanted) {
  return wrong_number(game.highest(figure), wanted);
}
std::string wrong_secrets(const Ended& game, const std::string& wanted) {
  return wrong_number(game.saved.whole("Secret", game.run.level), wanted);
}

std::string wrong_rank(const Ended& game, const std::string& wanted) {
  const std::string rank = game.saved.text("Ranks", game.run.level);
  return fault_unless(rank == wanted, "it has \"", rank, "\"");
}

std::string missing_treasure(const Ended& game, const std::string&) {
  return fault_unless(game.saved.flag("Treasure", game.run.level), "it has none");
}

// A minimum, unlike the exact figures: "combo=30" accepts 42 and refuses 29.
std::string short_combo(const Ended& game, const std::string& wanted) {
  const int best = game.highest(&Leg::best_combo);
  return fault_unless(best >= whole_number(wanted), "its best is ", best);
}

std::string first_wound(const Ended& game, const std::string&) { return game.first_time(&Leg::wounds, "is hurt"); }

std::string first_break(const Ended& game, const std::string&) {
  const std::string bump = game.first_time(&Leg::bumps, "bumps");
  const std::string drop = game.first_time(&Leg::dropped_combo, "drops the combo");
  const bool has_both = !bump.empty() && !drop.empty();
  return bump + (has_both ? ", " : "") + drop;
}

// With a number the saved value must equal it; without one, anything but 0 will do.
std::string wrong_in_save(const Ended& game, const std::string& wanted) {
  const SavedValue value = saved_value(wanted);
  const int found = game.saved.whole(value.section, value.key);
  return fault_unless(value.number ? found == *value.number : found != 0, "it is ", found);
}

// "seconds=2" refuses a run of 121 frames, which count as 3 seconds.
std::string too_many_seconds(const Ended& game, const std::string& wanted) {
  return fault_unless(game.seconds() <= whole_number(wanted), "it takes ", game.seconds());
}

// An upper limit. A run without an escape has 0 left.
std::string too_much_time_left(const Ended& game, const std::string& wanted) {
  const double left = clock_left(game.legs);
  return fault_unless(left <= whole_number(wanted), "it has ", pixel(left));
}

// The names are split at commas alone. An unknown name counts as locked.
std::string locked_achievements(const Ended&, const std::string& wanted) {
  std::string locked;
  std::istringstream names(wanted);
  for (std::string name; std::getline(names, name, ',');) {
    const auto* record = achievement_get_struct(name);
    // The space before each name also parts the first one from "it lacks".
    if (!record || !record->unlocked) locked += " " + name;
  }
  return fault_unless(locked.empty(), "it lacks", locked);
}

constexpr struct {
  std::string_view name;  // run_files.h explains them
  std::string (*fault)(const Ended& game, const std::string& wanted);
} endings[] = {
    {"rank", wrong_rank},
    {"toppins", wrong_figure<&Leg::toppins>},
    {"secrets", wrong_secrets},
    {"laps", wrong_figure<&Leg::laps>},
    {"treasure", missing_treasure},
    {"combo", short_combo},
    {"unhurt", first_wound},
    {"unbroken", first_break},
    {"saved", wrong_in_save},
    {"seconds", too_many_seconds},
    {"spare", too_much_time_left},
    {"achievements", locked_achievements},
};

// `end` is a word of the run's file, such as "rank=p".
std::string fault_of(const std::string& end, const Ended& game) {
  // Cuts at the first "=", so "saved=a.b=2" hands on "a.b=2". Without any, npos + 1 wraps to 0 and
  // the function gets the whole word, which does no harm to "unhurt", as its function ignores it.
  const std::size_t equals = end.find('=');
  const auto* ending = std::ranges::find(endings, end.substr(0, equals), [](auto& one) { return one.name; });
  if (ending == std::end(endings)) return "no run can end so";
  return ending->fault(game, end.substr(equals + 1));
}

}  // namespace

std::vector<std::string> misses(const PlayedRun& run, const std::vector<Leg>& legs) {
  if (legs.empty()) return {concat(run.level, "/", run.name, ".run: it has no lines")};
  // A run that broke off is reported by this fault alone; its ends are not looked at.
  if (!legs.back().fault.empty()) return {legs.back().fault};
  // If only the first lines were played, the ends cannot be judged yet, and nothing counts as
  // missed.
  if (legs.size() < run.lines.size()) return {};
  const Ended game{run, legs, savesystem().ini_str};
  std::vector<std::string> missed;
  for (const std::string& end : run.ends) {
    const std::string fault = fault_of(end, game);
    if (!fault.empty()) missed.push_back(concat(run.level, "/", run.name, ".run must end with ", end, ": ", fault));
  }
  return missed;
}
