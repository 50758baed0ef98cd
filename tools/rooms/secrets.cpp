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
      for (const auto& [room, keys] : run.chained) ways[room] = keys;  // count more than those of any line
      for (const RunLine& line : run.lines) ways.try_emplace(line.room, line.keys);
    }
  return ways;
}

// From the third round on, some rooms have keys of their own, under "ruin_secret4:3".
std::string way_through(Room secret) {
  static const std::map<std::string, std::string> ways = ways_of_all_levels();
  auto way = global.laps >= 2 ? ways.find(secret.name() + ":3") : ways.end();
  if (way == ways.end()) way = ways.find(secret.name());
  if (way == ways.end()) throw std::runtime_error("no run comes to " + secret.name());
  // Without the name of the next room after the last `@`, since any room may follow here.
  return way->second.substr(0, way->second.rfind('@') + 1);
}

// Plays a chain of this one room, after which the secret world leads back to its entrance.
Leg play_secret(Room secret, int round) {
  begin_run({.level = "secretworld", .name = "trial"});
  auto& chain = make<obj_randomsecret>();
  chain.start = true;
  chain.rooms = {secret};
  global.laps = round;
  chain.begin_round();
  play_line({.room = current_room().name(), .keys = "none@"});  // waits until the player has left the entrance
  Leg leg = play_line({.place = secret.name(), .room = "chain"});
  if (leg.fault.empty() && current_room() != "secret_entrance") leg.fault = "he comes out in " + current_room().name();
  return leg;
}
