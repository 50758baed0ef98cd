#pragma once
// The scripts of this game's rooms: what a room does beyond what its file says. Those of a level stand in its record
// (level/cycle/levels.h), all others in `scripts_outside_levels`. Other folders add theirs by an
// `AddedRows<RoomScripts>`.

#include "engine/room.h"

void set_game_rooms();
std::vector<RoomScripts> scripts_outside_levels();
void furnish_room(RoomData& room);  // adds the solids, tiles and backgrounds that its terrain and theme ask for

// Start scripts of practice rooms
void start_rm_blank();
void start_ferry();
