#pragma once
// Played runs: rooms/<level>/<name>.run proves a level with real keys, from its gate in the tower.
//
//   ends rank=a unhurt unbroken seconds=120     ; first: what it must end with. After " ;" comes a remark
//   given Tutorial.finished halloween.pumpkincount=20   ; what its save begins with. `prankster`: played as him
//
//   yard:                                       ; names a piece of road, up to the next empty line. It is played, too
//   entrance_1 right+attack@entrance_2          ; the room where the player is, and keys (devtools/key_script.h)
//   entrance_2 right+attack>480 jump*12
//     right+attack@entrance_3                   ; the same line goes on
//
//   as cellar                                   ; plays a piece of any run of this level once more
//   as cellar 15                                ; or so many times
//
// Lines that begin with "chain" or "chained" are for the secret world: see secrets.h.
//
// A run can end with:
//
//   rank=p toppins=5 secrets=3 treasure laps=1
//   combo=99                       the best combo is at least so long
//   seconds=120                    at most
//   spare=40                       at most so many seconds left on the escape's clock, or nobody would hear it tick
//   unhurt unbroken                unbroken: the player never bumps, and never drops the combo
//   achievements=ruin1,ruin3
//   saved=Tutorial.beans saved=TT.Rank=6
//
// Chance begins anew in each room and each frame, so a line depends only on how the player enters the room.

#include <functional>
#include <map>
#include <string>
#include <vector>

#include "engine/room.h"

struct obj_player1;

struct RunLine {
  std::string place;  // "fast.run:12"
  std::string room, keys;
};

struct PlayedRun {
  std::string level, name;
  std::vector<std::string> ends, given;
  std::vector<RunLine> lines;
  std::map<std::string, std::string> chained;  // the secret world's keys, by "ruin_secret4" or "ruin_secret4:3"
};

// By name. Throws a std::runtime_error that names file and line.
std::vector<PlayedRun> runs_of(const std::string& level);
PlayedRun run_named(const std::string& level, const std::string& name);

// The result of one line
struct Leg {
  struct Moment {
    Point at;
    double hsp, vsp;
    int state;
    double combo;  // what is left of its time, 60 at most
    bool pressed;  // a key went down
  };

  // How it was played
  std::string room;
  bool escape = false;          // it began in pizza time
  std::vector<Moment> moments;  // frame by frame, while the player is in the room and can act
  int frames = 0, presses = 0;
  int wounds = 0, bumps = 0;
  bool dropped_combo = false;
  double least_combo_time = 60;  // 60 is the whole

  // How the game stands after it
  int best_combo = 0, toppins = 0, points = 0, laps = 0;
  double clock = 0;  // seconds left on the escape's clock, when it last ran

  std::string exit;   // where the player is, and by which door: "entrance_2 B"
  std::string fault;  // empty: the line was played to its end
};

// Called after each frame that the player spends in the line's room. For a picture it may change him, if it puts him
// back.
using Watcher = std::function<void(obj_player1&)>;

// Begins a new game with the player in the level's first room. Like all functions below, it needs an empty folder for
// the saves.
void begin_run(const PlayedRun& run);
// Plays one line. With a limit, gives up after so many frames, or as soon as the player has left the room. 0: no limit
Leg play_line(const RunLine& line, int frame_limit = 0, const Watcher& watcher = {});

// Begins the run and plays its lines, as long as they work and `goes_on` returns true before each.
std::vector<Leg> play_run(const PlayedRun& run, const std::function<bool(const RunLine&)>& goes_on = {},
                          const Watcher& watcher = {});
// The same in a game that is under way, with the player before the level's gate.
std::vector<Leg> play_run_from_gate(const PlayedRun& run);
double clock_left(const std::vector<Leg>& legs);  // seconds that were left at the end of its last escape
// The faults of a run that has just been played: the line that broke, or the ends that it has missed. A run that was
// left before its last line cannot miss an end.
std::vector<std::string> misses(const PlayedRun& run, const std::vector<Leg>& legs);
