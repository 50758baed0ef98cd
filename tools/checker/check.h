#pragma once
// Finds what would trap a player or break a room. All checks leave the world empty.

#include <string>
#include <vector>

#include "engine/room.h"
#include "level/cycle/levels.h"

using Faults = std::vector<std::string>;  // a line for each: "tower_1: object 12 (obj_door) leads nowhere"

Faults check_room(Room room);
Faults check_scripts(const std::vector<RoomScripts>& scripts, const Level* level);  // nullptr: of no level

// Ways and stretches are in pixels, and the shortest possible.
struct LevelFigures {
  std::string level;
  int way_in = 0, way_back = 0;  // to the pillar, and from there to the exit gate
  int kills = 0, lap_kills = 0;  // all possible ones, and those that each lap brings back
  int points = 0;                // of everything in one combo, without a lap
  // The longest hungry stretch, on which nothing keeps the combo going. The player is taken to choose the road on which
  // that is the shortest.
  int hungry_in = 0, hungry_back = 0, hungry_lap = 0, hungry_secret = 0;
};
LevelFigures check_level(const Level& level, Faults& faults);
std::vector<LevelFigures> check_tower(Faults& faults);  // the tower, and every level behind its gates

// ---- Parts of `check_room` -----------------------------------------------------------------------
void check_passages(Faults& faults);             // of the current room
void check_hallways(Room room, Faults& faults);  // by a look into the rooms to which they lead
// Both add a fault of this thing. The second is for one of a room's map, which need not be in the room now.
void refuse(Faults& faults, const Instance& thing, const std::string& why);
void refuse(Faults& faults, Room room, const Placed& thing, const std::string& why);
