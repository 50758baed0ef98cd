#pragma once

#include <vector>

#include "engine/room.h"

// The fixed tour of the console's room checker: 413 rooms, in the order of play. Newer rooms are missing, and may
// be: `tools/room check` finds all rooms by itself.
std::vector<Room> scr_getallrooms();
