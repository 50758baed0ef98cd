#pragma once
// What rooms of this game do beyond their files. A level's scripts stand in its record (level/cycle/levels.h); those of
// other rooms in a file of their folder, and in the list in rooms.cpp.

#include "engine/room.h"

void set_game_rooms();
std::vector<RoomScripts> scripts_outside_levels();
void furnish_room(RoomData& room);  // with what its terrain and its theme stand for

// 384 rooms of earlier plans, which no door of the tower leads to: rooms/legacy/README.md.
void add_legacy_rooms();                    // for the engine to ask, when one is wanted
std::vector<RoomScripts> legacy_scripts();  // what is more than a value in a table

// Start scripts
void start_rm_blank();
void start_ferry();
