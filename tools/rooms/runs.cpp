/*
 * Presses the keys of a run's lines in the live game, frame by frame, and measures each line as a
 * leg. Whole runs go through play_lines, which gives one line after another to play_line;
 * play_while then finds the room and its keys, and play_frame steps the game and notes what
 * changed. The lines share one game, so each begins where the last one left the player. A
 * std::runtime_error while a line is played becomes the fault of its leg, and the run ends there.
 */
#include "tools/rooms/runs.h"

#include "devtools/key_script.h"
#include "engine/app.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/escape/countdown.h"
#include "level/cycle/levels.h"
#include "level/cycle/run/record.h"
#include "level/cycle/run/run.h"
#include "player/core/player.h"
#include "tools/rooms/run_companion.h"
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
  // The war timer goes before the escape's fill. While neither runs, the clock keeps what an
  // earlier frame of this leg noted, or 0.
  if (const auto* war = first<obj_wartimer>()) leg.clock = war->seconds_left();
  else if (global.panic) leg.clock = global.fill / fill_a_second;
  leg.best_combo = std::max<int>(leg.best_combo, global.combo);
  leg.dropped_combo |= global.combodropped;
  leg.toppins = count_of(freed_toppins());
  leg.points = std::max(leg.points, pixel(global.collect));
  leg.laps = global.laps;
  // Without a combo the time means nothing, and a low value would pass for a combo that was almost
  // lost.
  if (global.combo > 0) leg.least_combo_time = std::min<double>(leg.least_combo_time, global.combotime);
}

static void note_frame(Leg& leg, const obj_player1& player, const Before& before, bool pressed) {
  leg.presses += pressed;
  // Counts only the frame in which a state begins: thirty frames of states::hurt are one wound.
  if (player.state != before.state) {
    leg.wounds += player.in(states::hurt, states::ratmounthurt);
    leg.bumps += has_bumped(player, before);
  }
  if (!in_a_run()) return;
  note_score(leg);
  // Frames after the player has left still count in `frames`, so there can be fewer moments than
  // frames.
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
  // Has to come before set_held, while input::now() still has the keys of the last frame. From
  // right to right+attack+jump is one press, and letting go is none.
  const bool pressed = (held.down & ~input::now().down).any();
  Before before;
  if (const auto* player = first<obj_player1>())
    before = {.state = player->state, .sprung = player->shows(player->spr_superspringplayer)};
  input::set_held(held);
  app::step();
  ++leg.frames;
  if (const auto* player = first<obj_player1>()) note_frame(leg, *player, before, pressed);
  const auto* companion = first<RunCompanion>();
  if (companion && in_a_run()) companion->loaded.refuse_late_pictures();
}

// ---- Playing lines -----------------------------------------------------------------------------

static bool is_chain(const RunLine& line) { return line.room == "chain"; }

// Plays a line as long as `goes_on` returns true after each frame.
static Leg play_while(const RunLine& written, const std::function<bool(const Leg&)>& goes_on) {
  Leg leg{.escape = global.panic};
  try {
    // Inside the try, so that a room without keys becomes a fault with the line's place. The wait
    // at the portal is not counted in the leg's frames.
    const RunLine line = is_chain(written) ? next_in_chain(written) : written;
    leg.room = line.room;
    if (current_room() != line.room) throw std::runtime_error(concat("the player is in ", current_room(), " instead"));
    play_keys(line.keys, [&](const input::Snapshot& held) {
      play_frame(leg, held);
      return goes_on(leg);
    });
  } catch (const std::runtime_error& error) {
    leg.fault = written.place + ": " + error.what();
  }
  if (const auto* player = first<obj_player1>()) leg.exit = current_room().name() + " " + player->targetDoor;
  return leg;
}

// An ordinary line plays all its keys, even on into the next rooms.
Leg play_line(const RunLine& line, const Watcher& watcher) {
  return play_while(line, [&](const Leg& leg) {
    const bool is_there = current_room() == leg.room;
    auto* player = first<obj_player1>();
    if (watcher && player && is_there && !leaving_room()) watcher(*player);
    return is_there || !is_chain(line);  // the next room of the chain is played by another line
  });
}

Leg play_start_of(const RunLine& line, int most_frames) {
  // The frame is counted before this test: a limit of 300 stops after the 300th.
  return play_while(line, [&](const Leg& leg) { return current_room() == leg.room && leg.frames < most_frames; });
}

static std::vector<Leg> play_lines(const PlayedRun& run, const std::function<bool(const RunLine&)>& goes_on = {},
                                   const Watcher& watcher = {}) {
  std::vector<Leg> legs;
  for (const RunLine& line : run.lines) {
    if (goes_on && !goes_on(line)) break;
    legs.push_back(play_line(line, watcher));
    // The broken leg stays as the last one, where callers look for the fault.
    if (!legs.back().fault.empty()) break;
  }
  return legs;
}

std::vector<Leg> play_run(const PlayedRun& run, const std::function<bool(const RunLine&)>& goes_on,
                          const Watcher& watcher) {
  begin_run(run);
  return play_lines(run, goes_on, watcher);
}

// Begins no new game and does not apply `given`. Without begin_run it needs a companion of its
// own, which must not outlast the run in a game that goes on.
std::vector<Leg> play_run_from_gate(const PlayedRun& run) {
  auto& companion = make<RunCompanion>();
  companion.enter(*level_named(run.level));
  std::vector<Leg> legs = play_lines(run);
  remove(companion);
  return legs;
}
