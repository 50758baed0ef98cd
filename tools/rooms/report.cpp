/*
 * Plays a run line by line and prints a table row for each leg that works, then sums, an estimate
 * for longer laps and the misses. print_figures drives this and hands the legs it gathers to the
 * later printers, which must wait for the last line, since the rank is read from the save. A leg
 * with a fault ends the run and stays last in the list, where `misses` looks for it. Counting
 * enemies plays nothing and only loads rooms.
 */
#include "tools/rooms/report.h"

#include <cstdio>
#include <map>
#include <set>

#include "enemies/framework/baddie.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "level/cycle/escape/laps.h"
#include "level/cycle/levels.h"
#include "tools/rooms/trials.h"

// Adds up the distances between neighbouring moments and divides by their number. In a leg of 100
// moments, moment 2 takes the steps from 0 to 12, and moment 98 those from 87 to 99. The leg needs
// at least one moment, as its size less one would wrap round at zero.
double speed_at(const Leg& leg, std::size_t moment) {
  constexpr std::size_t frames = 12;  // six on either side or, near an end of the leg, its first or last twelve
  const std::size_t to = std::min(std::max(moment + frames / 2, frames), leg.moments.size() - 1);
  const std::size_t from = to - std::min(to, frames);
  double way = 0;
  for (std::size_t i = from; i < to; ++i) {
    const Point here = leg.moments[i].at, next = leg.moments[i + 1].at;
    way += std::hypot(next.x - here.x, next.y - here.y);
  }
  // A leg of one moment has no steps; the 1 avoids a division by zero.
  return way / std::max<double>(to - from, 1);
}

static double lowest_speed(const Leg& leg) {
  // Without moments the loop never runs, so infinity would be left to print.
  double lowest = leg.moments.empty() ? 0 : INFINITY;
  for (std::size_t i = 0; i < leg.moments.size(); ++i) lowest = std::min(lowest, speed_at(leg, i));
  return lowest;
}

// ---- The table of the legs ---------------------------------------------------------------------
// Each column is as wide as its head.

static void print_head() {
  std::printf("  %-22s seconds presses  speed  combo  clock  holding  three frames late\n", "room");
}

static void print_leg(const Leg& leg, const LineTrials& trials) {
  const double combo_percent = 100 * leg.least_combo_time / Leg::whole_combo_time;
  const std::string clock = leg.clock > 0 ? std::to_string(pixel(leg.clock)) : "";
  const std::string late = trials.tight.empty() ? "works" : "fails at" + trials.tight;
  std::printf("  %-22s %7.1f %7d %6.1f", leg.room.c_str(), seconds_of(leg.frames), leg.presses, lowest_speed(leg));
  std::printf(" %5.0f%% %6s", combo_percent, clock.c_str());
  std::printf("  %-7s  %s\n", trials.held.empty() ? "no" : trials.held.c_str(), late.c_str());
}

// ---- Below the table ---------------------------------------------------------------------------

static void print_sums(const PlayedRun& run, const std::vector<Leg>& legs, int rooms_held_through) {
  int frames_in = 0, frames_back = 0, presses = 0, toppins = 0, points = 0;
  for (const Leg& leg : legs) {
    if (!leg.fault.empty()) break;
    if (leg.escape) frames_back += leg.frames;
    else frames_in += leg.frames;
    presses += leg.presses;
    // Taken as a running total: the largest counts, and nothing is added up.
    toppins = std::max(toppins, leg.toppins);
    points = std::max(points, leg.points);
  }
  const std::string rank = savesystem().ini_str.text("Ranks", run.level, "none");
  std::printf("  in %.1f s, back %.1f s with %.0f left on the clock,", seconds_of(frames_in),
              seconds_of(frames_back), clock_left(legs));
  std::printf(" %d presses; holding gets through %d of %zu rooms\n", presses, rooms_held_through, legs.size());
  std::printf("  %d toppins, %d points, rank %s\n", toppins, points, rank.c_str());
}

// Prints the time that a long lap would leave a player who runs back as in this run. A lap gives him its clock, and
// some seconds for each room.
static void print_long_laps(const PlayedRun& run, const std::vector<Leg>& legs) {
  const Level& level = *level_named(run.level);
  // The legs are tested first, since back() needs one.
  const bool goes_back_once = !legs.empty() && !level.pillars.empty() && legs.back().laps == 0;
  if (!goes_back_once) return;
  // The pillar's room counts even if no escape leg names it, and a room he crosses twice counts
  // once.
  std::set<std::string> rooms{level.pillars[0].room};
  double way_back = 0;  // seconds
  for (const Leg& leg : legs)
    if (leg.escape) {
      rooms.insert(leg.room);
      way_back += seconds_of(leg.moments.size());  // without the changes of room
    }
  // With 5 seconds a room and four different rooms, a lap gains 20 s.
  const double for_rooms = level.room_seconds * std::ssize(rooms);
  auto left_in = [&](int lap) { return clock_of_lap(lap) + for_rooms - way_back; };
  std::printf("  a fourth lap would leave %.0f s, a fifth %.0f\n", left_in(4), left_in(5));
}

bool print_misses(const PlayedRun& run, const std::vector<Leg>& legs) {
  const std::vector<std::string> missed = misses(run, legs);
  for (const std::string& line : missed) std::puts(line.c_str());
  return missed.empty();
}

// ---- Whole reports -----------------------------------------------------------------------------

bool print_figures(const PlayedRun& run, std::size_t lines) {
  std::printf("%s/%s\n", run.level.c_str(), run.name.c_str());
  print_head();
  begin_run(run);
  std::vector<Leg> legs;
  int rooms_held_through = 0;
  // `lines` must not exceed the number of the run's lines, as first() requires.
  for (const RunLine& line : std::span(run.lines).first(lines)) {
    // The trials come while the game still stands where this line begins; play_line then takes it
    // further.
    const LineTrials trials = try_line(line);
    const Leg& leg = legs.emplace_back(play_line(line));
    if (!leg.fault.empty()) break;
    print_leg(leg, trials);
    if (!trials.held.empty()) ++rooms_held_through;
  }
  print_sums(run, legs, rooms_held_through);
  print_long_laps(run, legs);
  return print_misses(run, legs);
}

void print_enemies(const std::string& level) {
  std::map<std::string, int> kinds;
  int all = 0;
  for (Room room : rooms_with_files())
    if (level_of(room) == level_named(level))
      for (const Placed& thing : load_room(room)->placed)
        if (thing.kind && thing.kind->is(obj_baddie::kind)) {
          ++kinds[thing.kind_name];
          ++all;
        }
  std::printf("%d enemies:", all);
  // Without enemies the map is empty, so nothing is divided by zero. 2 of 8 print as 25%.
  for (const auto& [name, count] : kinds) std::printf(" %s %d%%", name.c_str(), pixel(100.0 * count / all));
  std::puts("");
}
