#pragma once
// Plays runs, whose files run_files.h explains, and measures each of their lines. Chance begins anew in each room and
// each frame, so a line depends only on how the player enters the room.

#include <functional>
#include <string>
#include <vector>

#include "engine/world.h"
#include "tools/rooms/run_files.h"

struct obj_player1;

// The result of one line
struct Leg {
  struct Moment {
    Point at;
    double hsp, vsp;
    int state;     // of states.h
    double combo;  // what is left of its time
    bool pressed;  // a key went down
  };
  static constexpr double whole_combo_time = 60;

  // How it was played
  std::string room;
  bool escape = false;          // it began in pizza time
  std::vector<Moment> moments;  // frame by frame, while the player is in the room and can act
  int frames = 0, presses = 0;
  int wounds = 0, bumps = 0;
  bool dropped_combo = false;
  double least_combo_time = whole_combo_time;

  // How the game stands after it
  int best_combo = 0, toppins = 0, points = 0, laps = 0;
  double clock = 0;  // seconds left on the escape's clock, when it last ran

  std::string exit;   // where the player is, and by which door: "entrance_2 B"
  std::string fault;  // empty: the line was played to its end
};

// Called after each frame that the player spends in the line's room, and leaves him as he was.
using Watcher = std::function<void(obj_player1&)>;

// Begins a new game with the player in the level's first room. Like all functions below, it needs an empty folder for
// the saves.
void begin_run(const PlayedRun& run);
Leg play_line(const RunLine& line, const Watcher& watcher = {});
Leg play_start_of(const RunLine& line, int most_frames);  // also ends as soon as the player has left the room

// Begins the run and plays its lines, as long as they work and `goes_on` returns true before each.
std::vector<Leg> play_run(const PlayedRun& run, const std::function<bool(const RunLine&)>& goes_on = {},
                          const Watcher& watcher = {});
// Plays all lines in a game that is under way, with the player before the level's gate.
std::vector<Leg> play_run_from_gate(const PlayedRun& run);

double clock_left(const std::vector<Leg>& legs);  // seconds that were left at the end of the run's last escape
// The faults of a run that has just been played: the line that broke, or the ends that it has missed. A run that was
// left before its last line cannot miss an end.
std::vector<std::string> misses(const PlayedRun& run, const std::vector<Leg>& legs);
