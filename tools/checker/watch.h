#pragma once
// What would strike a player as odd, though it traps nobody. Somebody stands in each way in and presses nothing for 20
// seconds: calm, in pizza time and on a second lap.

#include <functional>

#include "enemies/framework/baddie.h"
#include "tools/checker/check.h"

Faults watch_room(Room room);
Faults read_signs(const std::vector<Room>& rooms);  // with the pictures that are there; quicker for many at once
std::vector<Room> rooms_of_play();                  // all but those of practice and earlier fights

// ---- For its rules -----------------------------------------------------------------------------

// One who lives there, as the last frame has left him
struct Dweller {
  Ref<obj_baddie> self;
  Id id;
  std::string name;
  Point at;
  int facing = 1;
  int frames = 0;      // since he was first seen
  int turns = 0;       // in this second
  int in_wall = 0, in_another = 0;  // frames in a row
  int ran = -1000;     // the frame in which he last ran after the player
  bool told = false;
};
bool is_beaten(const Dweller& one);   // by the player, a friend of his, or a ball
const char* oddity_of(Dweller& one);  // after each frame; nothing: he behaves

// As one comes in: where things lie and stand
using Tell = std::function<void(const Instance& thing, const char* oddity)>;
void look_round(const Tell& tell);
