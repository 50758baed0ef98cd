#pragma once
// Finds what would look wrong to a player, though it does not trap him. A player stands in each way into the room for
// 20 seconds without pressing a key: before pizza time and in pizza time. On a second lap, he stands in the first way
// only.

#include <vector>

#include "tools/checker/check.h"

Faults watch_room(Room room);
Faults find_covered_signs(const std::vector<Room>& rooms);  // faster for many rooms at once
std::vector<Room> rooms_of_play();                          // all but those of practice and earlier fights
bool has_map_in(Room room, const char* folder);             // of rooms/, at any depth: "practice"

// The part of `watch_room` for what lies or stands in a wrong place when the player has come into the current room
Faults find_misplaced();
