#pragma once
// 384 rooms of earlier plans, which no door of the tower leads to: rooms/legacy/README.md.

#include "engine/room.h"

void add_legacy_rooms();                    // for the engine to ask, when one is wanted
std::vector<RoomScripts> legacy_scripts();  // what is more than a value in a table
