#pragma once

#include <vector>

#include "engine/room.h"

// The tour of the console's `roomcheck`, and the rooms that the pad's debug menu offers. The list is fixed: 413 rooms,
// by level. `tools/room check` finds all rooms that have files.
std::vector<Room> scr_getallrooms();
