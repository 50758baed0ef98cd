#pragma once
// Finds what would trap a player or break a room.

#include <string>
#include <vector>

#include "engine/room.h"
#include "level/cycle/levels.h"

// One line for each fault: "tower_1: object 12 (obj_door) leads nowhere". All checks empty the world.
using Faults = std::vector<std::string>;

Faults check_room(Room room);
void check_hallways(Room room, Faults& faults);  // a part of `check_room`
Faults check_scripts(const std::vector<RoomScripts>& scripts, const Level* level);  // nullptr: of no level

// Ways and stretches are in pixels, and the shortest possible.
struct LevelFigures {
  std::string level;
  int way_in = 0, way_back = 0;
  int kills = 0, lap_kills = 0;  // all possible ones, and those that each lap brings back
  int points = 0;                // of everything in one combo, without a lap
  // The longest hungry stretch, on which nothing keeps the combo going. The player is taken to choose the road on which
  // that is the shortest.
  int hungry_in = 0, hungry_back = 0, hungry_lap = 0, hungry_secret = 0;
};
LevelFigures check_level(const Level& level, Faults& faults);
std::vector<LevelFigures> check_tower(Faults& faults);  // the tower, and every level behind its gates
