#pragma once
// What the rooms of the tower do beyond their files.

#include <vector>

#include "engine/files.h"
#include "engine/room.h"

std::vector<RoomScripts> tower_scripts();  // of the halls, the floors, and all that hangs on them

// In pizza time every door of the room lies under rubble: only hallways lead on.
void bury_doors();

// Clothes that are won once, for all save files. The entrance hall and the rank screen hand them out.
void award_outfit(const char* name, Sprite pattern);
void award_lap_outfits(const Ini& game);  // for a fourth lap in every level, and for one with rank P
