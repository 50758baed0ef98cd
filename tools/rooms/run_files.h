#pragma once
// The files of the played runs: rooms/<level>/<name>.run proves a level with real keys, from its gate in the tower.
//
//   ends rank=a unhurt unbroken seconds=120     ; first: what it must end with. After " ;" comes a remark
//   given Tutorial.finished halloween.pumpkincount=20   ; what its save begins with. `prankster`: played as him.
//                                                       ; `rules.quorvex`: with the extended rules of the long laps
//
//   yard:                                       ; names a piece of road, up to the next empty line. It is played, too
//   entrance_1 right+attack@entrance_2          ; the room where the player is, and keys (devtools/key_script.h)
//   entrance_2 right+attack>480 jump*12
//     right+attack@entrance_3                   ; the same line goes on
//
//   as cellar                                   ; plays a piece of any run of this level once more
//   as cellar 15                                ; or so many times
//
//   chain 20                                    ; plays so many rooms of the secret world, whichever come (secrets.h)
//   chained ruin_secret4 right@ruin_3           ; the keys for a room there, if this run's own line does not fit
//   chained ruin_secret4:3 none*20 right@ruin_3 ; and from the third round on, when metal and rats are gone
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

#include <map>
#include <optional>
#include <string>
#include <vector>

struct RunLine {
  std::string place;       // "ruin/fast.run:12"
  std::string room, keys;  // the room can be "chain"
};

struct PlayedRun {
  std::string level, name;
  std::vector<std::string> ends, given;
  std::vector<RunLine> lines;
  std::map<std::string, std::string> chained;  // keys by "ruin_secret4" or "ruin_secret4:3"
};

// All runs of a level, in the order of their names. Throws a std::runtime_error that names file and line.
std::vector<PlayedRun> runs_of(const std::string& level);
PlayedRun run_named(const std::string& level, const std::string& name);

// A value of the save, as these files name it: "Tutorial.finished", "halloween.pumpkincount=20"
struct SavedValue {
  std::string section, key;
  std::optional<int> number;  // none: a flag
};
SavedValue saved_value(const std::string& text);
