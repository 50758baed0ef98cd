#pragma once

#include <vector>

#include "engine/room.h"

// The 413 rooms of the game that a developer can visit, in the order of play.
std::vector<Room> scr_getallrooms();
