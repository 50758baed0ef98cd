#pragma once
// What rooms of this game do beyond their files. A room's own functions stand in a file of its folder
// and in the list in rooms.cpp.

#include "engine/room.h"

void set_game_rooms();
void furnish_room(RoomData& room);  // with what its terrain and its theme stand for

// Start scripts
void start_rm_blank();
void start_entrance_1();
void start_entrance_lap();
