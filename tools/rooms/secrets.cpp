#include "tools/rooms/secrets.h"

#include "engine/app.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/levels.h"
#include "level/cycle/run/random_runs.h"
#include "player/core/player.h"

// The keys for each room: those after "chained", or else those of the first line that is played there
static std::map<std::string, std::string> keys_of_all_levels() {
  std::map<std::string, std::string> keys_for;
  for (const Level& level : all_levels())
    for (const PlayedRun& run : runs_of(level.key)) {
      for (const auto& [room, keys] : run.chained) keys_for[room] = keys;
      for (const RunLine& line : run.lines) keys_for.try_emplace(line.room, line.keys);
    }
  return keys_for;
}

static std::string keys_through(const std::string& secret) {
  static const std::map<std::string, std::string> keys_for = keys_of_all_levels();
  const char* from_third_round_on = global.laps >= 2 ? ":3" : "";  // `laps` counts the rounds before this one
  for (const std::string& name : {secret + from_third_round_on, secret})
    if (const auto found = keys_for.find(name); found != keys_for.end())
      return found->second.substr(0, found->second.rfind('@') + 1);  // not to a certain room: any may come next
  throw std::runtime_error("no run comes to " + secret);
}

static void wait_for_player() {
  constexpr int patience = 600;  // frames
  for (int frames = 0; frames < patience; ++frames) {
    const auto* player = first<obj_player1>();
    if (player && player->state != states::actor) return;
    input::set_held({});
    app::step();
  }
  throw std::runtime_error("the player does not come out of the portal into " + current_room().name());
}

RunLine next_in_chain(const RunLine& chain) {
  wait_for_player();
  return {.place = chain.place, .room = current_room().name(), .keys = keys_through(current_room().name())};
}

// Begins the secret world with a chain of this one room, which leads back to its entrance.
Leg play_secret(Room secret, int round) {
  begin_run({.level = "secretworld", .name = "trial"});
  auto& chain = make<obj_randomsecret>();
  chain.rooms = {secret};
  global.laps = round - 1;
  chain.begin_round();
  play_line({.room = current_room().name(), .keys = "none@"});  // waits until the player has left the entrance
  Leg leg = play_line({.place = secret.name(), .room = "chain"});  // a fault names the secret in place of a file's line
  if (leg.fault.empty() && current_room() != "secret_entrance")
    leg.fault = "the player comes out in " + current_room().name();
  return leg;
}
