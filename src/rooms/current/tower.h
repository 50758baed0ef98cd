#pragma once
// The start scripts of the tower's rooms.

#include <vector>

#include "engine/room.h"

std::vector<RoomScripts> tower_scripts();  // of the halls, the floors and the rooms around them

// In pizza time every door of the room lies under rubble: only hallways lead on.
void bury_doors();
