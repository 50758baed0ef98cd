#pragma once
// What would trap a player or break a room, found before anybody plays it.

#include <string>
#include <vector>

#include "engine/room.h"
#include "level/cycle/levels.h"

// One line for each fault: "tower_1: object 12 (obj_door) leads nowhere". All checks empty the world.
using Faults = std::vector<std::string>;

Faults check_room(Room room);
Faults check_scripts(const std::vector<RoomScripts>& scripts, const Level* level);  // of its record, or of none

// Ways are the shortest there are, in pixels. Hungry: the longest stretch in which nothing feeds the combo, on
// the road where that is shortest.
struct LevelFigures {
  std::string level;
  int way_in = 0, way_back = 0;
  int kills = 0, lap_kills = 0;  // all there are, and those that each lap brings back
  int points = 0;                // of everything in one combo, without a lap
  int hungry_in = 0, hungry_back = 0, hungry_lap = 0, hungry_secret = 0;
};
LevelFigures check_level(const Level& level, Faults& faults);
std::vector<LevelFigures> check_tower(Faults& faults);  // and every level behind its gates
