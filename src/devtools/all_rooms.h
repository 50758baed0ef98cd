#pragma once

#include <vector>

#include "engine/room.h"

// The rooms that the console's `roomcheck` visits, and that the pad's debug menu offers: a fixed list of 413, by level.
// `tools/room check` takes those that have files instead.
std::vector<Room> scr_getallrooms();
