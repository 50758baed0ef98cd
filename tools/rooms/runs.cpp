// Plays the lines of a run, and notes what each brings.

#include "tools/rooms/runs.h"

#include "devtools/key_script.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/escape/countdown.h"
#include "level/cycle/levels.h"
#include "player/core/player.h"
#include "tools/rooms/run_start.h"
#include "tools/rooms/secrets.h"

// True in the rooms of a level, and in the last escape, which leads through the tower.
static bool in_a_run() { return level_of(current_room()) || global.panic; }

// The player before a frame
struct Before {
  int state = states::normal;
  bool sprung = false;  // a super spring lifts him
};

// The end of a shuttle ride is no bump, nor is the ceiling above a super spring: both cannot be avoided.
static bool has_bumped(const obj_player1& player, const Before& before) {
  if (player.state == states::bump) return before.state != states::shuttleride;
  return player.state == states::Sjumpland && !before.sprung;
}

static void note_score(Leg& leg) {
  if (const auto* war = first<obj_wartimer>()) leg.clock = war->seconds_left();
  else if (global.panic) leg.clock = global.fill / fill_a_second;
  leg.best_combo = std::max<int>(leg.best_combo, global.combo);
  leg.dropped_combo |= global.combodropped;
  leg.toppins = global.shroomfollow + global.cheesefollow + global.tomatofollow + global.sausagefollow +
                global.pineapplefollow;
  leg.points = std::max(leg.points, pixel(global.collect));
  leg.laps = global.laps;
  if (global.combo > 0) leg.least_combo_time = std::min<double>(leg.least_combo_time, global.combotime);
}

static void note_frame(Leg& leg, const obj_player1& player, const Before& before, bool pressed) {
  leg.presses += pressed;
  if (player.state != before.state) {
    leg.wounds += player.in(states::hurt, states::ratmounthurt);
    leg.bumps += has_bumped(player, before);
  }
  if (!in_a_run()) return;
  note_score(leg);
  if (current_room() == leg.room && !leaving_room())
    leg.moments.push_back({.at = {player.x, player.y},
                           .hsp = player.hsp,
                           .vsp = player.vsp,
                           .state = player.state,
                           .combo = global.combo > 0 ? global.combotime : 0,
                           .pressed = pressed});
}

// Plays one frame with these keys, and adds it to the leg.
static void play_frame(Leg& leg, const input::Snapshot& held) {
  const bool pressed = (held.down & ~input::now().down).any();
  Before before;
  if (const auto* player = first<obj_player1>())
    before = {.state = player->state, .sprung = player->shows(player->spr_superspringplayer)};
  step_with(held);
  ++leg.frames;
  if (const auto* player = first<obj_player1>()) note_frame(leg, *player, before, pressed);
  const auto* companion = first<RunCompanion>();
  if (companion && in_a_run()) refuse_late_pages(companion->loaded);
}

// ---- Playing a line ----------------------------------------------------------------------------

// Waits until the player has come out of the portal, which is where a line of the secret world begins.
static void arrive() {
  constexpr int patience = 600;  // frames
  for (int frames = 0; frames < patience; ++frames) {
    const auto* player = first<obj_player1>();
    if (player && player->state != states::actor) return;
    step_with({});
  }
  throw std::runtime_error("he does not come out of the portal into " + current_room().name());
}

// What "chain" stands for: the secret room that has come, with its keys.
static RunLine next_in_chain(const RunLine& written) {
  arrive();
  return {.place = written.place, .room = current_room().name(), .keys = way_through(current_room())};
}

Leg play_line(const RunLine& written, int frame_limit, const Watcher& watcher) {
  Leg leg{.escape = global.panic};
  try {
    const bool is_chained = written.room == "chain";
    const RunLine line = is_chained ? next_in_chain(written) : written;
    const bool ends_with_the_room = is_chained || frame_limit;
    leg.room = line.room;
    if (current_room() != line.room) throw std::runtime_error("he is in " + current_room().name() + " instead");
    play_keys(line.keys, [&](const input::Snapshot& held) {
      play_frame(leg, held);
      const bool here = current_room() == line.room;
      auto* player = first<obj_player1>();
      if (watcher && player && here && !leaving_room()) watcher(*player);
      const bool time_is_up = frame_limit && leg.frames >= frame_limit;
      return (here || !ends_with_the_room) && !time_is_up;
    });
  } catch (const std::runtime_error& error) {
    leg.fault = written.place + ": " + error.what();
  }
  if (const auto* player = first<obj_player1>()) leg.exit = current_room().name() + " " + player->targetDoor;
  return leg;
}

static std::vector<Leg> play_lines(const PlayedRun& run, const std::function<bool(const RunLine&)>& goes_on = {},
                                   const Watcher& watcher = {}) {
  std::vector<Leg> legs;
  for (const RunLine& line : run.lines) {
    if (goes_on && !goes_on(line)) break;
    legs.push_back(play_line(line, 0, watcher));
    if (!legs.back().fault.empty()) break;
  }
  return legs;
}

std::vector<Leg> play_run(const PlayedRun& run, const std::function<bool(const RunLine&)>& goes_on,
                          const Watcher& watcher) {
  begin_run(run);
  return play_lines(run, goes_on, watcher);
}

std::vector<Leg> play_run_from_gate(const PlayedRun& run) {
  const Level& level = *level_named(run.level);
  auto& companion = make<RunCompanion>();
  companion.loaded = groups_loaded_in(level);
  go_in(level);
  std::vector<Leg> legs = play_lines(run);
  remove(companion);
  return legs;
}
