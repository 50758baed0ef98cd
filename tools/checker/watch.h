#pragma once
// Finds what would look wrong to a player, though it does not trap him. A player stands in each way into the room for
// 20 seconds without pressing a key: before pizza time, in pizza time, and on a second lap.

#include <functional>
#include <optional>

#include "enemies/framework/baddie.h"
#include "tools/checker/check.h"

Faults watch_room(Room room);
Faults find_covered_signs(const std::vector<Room>& rooms);  // faster for many rooms at once
std::vector<Room> rooms_of_play();                          // all but those of practice and earlier fights

// ---- What its rules look at --------------------------------------------------------------------

// An enemy that lives in the room, as it was after the last frame
struct Dweller {
  Ref<obj_baddie> self;
  Id id;
  std::string name;
  Point at;
  int facing = 1;
  int frames = 0;                   // since it was first seen
  int turns = 0;                    // how often it turned round in this second
  int in_wall = 0, in_another = 0;  // for how many frames in a row
  std::optional<int> last_chase;    // the frame in which it last ran after the player
  bool is_reported = false;         // one oddity has been reported: the others are kept back
};
bool is_beaten(const Dweller& enemy);     // by a player, his explosion, or a ball
const char* watch_enemy(Dweller& enemy);  // updates the counts after a frame; returns what is odd, or nullptr

// Finds things that lie or stand in a wrong place when the player comes in.
using ReportThing = std::function<void(const Instance& thing, const char* oddity)>;
void find_misplaced(const ReportThing& report);
