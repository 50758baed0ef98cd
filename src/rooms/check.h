#pragma once
// What would trap a player or break a room, found before anybody plays it.

#include <string>
#include <vector>

#include "engine/room.h"

// One line for each fault: "tower_1: object 12 (obj_door): ...". Empties the world.
std::vector<std::string> check_room(Room room);
