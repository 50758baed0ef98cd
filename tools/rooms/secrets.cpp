#include "tools/rooms/secrets.h"

#include <map>
#include <stdexcept>

#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/levels.h"
#include "level/cycle/run/random_runs.h"

static std::map<std::string, std::string> ways_of_all_levels() {
  std::map<std::string, std::string> ways;
  for (const Level& level : all_levels())
    for (const PlayedRun& run : runs_of(level.key)) {
      for (const auto& [room, keys] : run.chained) ways[room] = keys;  // also in place of a line's keys
      for (const RunLine& line : run.lines) ways.try_emplace(line.room, line.keys);
    }
  return ways;
}

// Leaves out the name after the last `@`: in the secret world, any room may come next.
static std::string without_next_room(const std::string& keys) { return keys.substr(0, keys.rfind('@') + 1); }

// From the third round on, some rooms have keys of their own, under "ruin_secret4:3".
std::string way_through(Room secret) {
  static const std::map<std::string, std::string> ways = ways_of_all_levels();
  constexpr int third_round = 2;  // `laps` counts the rounds before it
  auto way = global.laps >= third_round ? ways.find(secret.name() + ":3") : ways.end();
  if (way == ways.end()) way = ways.find(secret.name());
  if (way == ways.end()) throw std::runtime_error("no run comes to " + secret.name());
  return without_next_room(way->second);
}

// Begins the secret world as a run does, but with a chain of this one room. After it, the world leads back to its
// entrance.
Leg play_secret(Room secret, int rounds_before) {
  begin_run({.level = "secretworld", .name = "trial"});
  auto& chain = make<obj_randomsecret>();
  chain.rooms = {secret};
  global.laps = rounds_before;
  chain.begin_round();
  play_line({.room = current_room().name(), .keys = "none@"});  // waits until the player has left the entrance
  Leg leg = play_line({.place = secret.name(), .room = "chain"});  // a fault names the secret in place of a file's line
  if (leg.fault.empty() && current_room() != "secret_entrance")
    leg.fault = "the player comes out in " + current_room().name();
  return leg;
}
