#pragma once
// What rooms of this game do beyond their files. A level's scripts stand in its record (level/cycle/levels.h); those of
// other rooms in a file of their folder, and in the list in rooms.cpp. Other folders add theirs by an
// `AddedRows<RoomScripts>`.

#include "engine/room.h"

void set_game_rooms();
std::vector<RoomScripts> scripts_outside_levels();
void furnish_room(RoomData& room);  // with what its terrain and its theme stand for

// Start scripts
void start_rm_blank();
void start_ferry();
