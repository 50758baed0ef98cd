#pragma once
// What this game adds to the files of its rooms: ground, backgrounds and scripts. The scripts of a level's rooms stand
// in its record (level/cycle/levels.h), those of most others in an `AddedRows<RoomScripts>` beside their code.

#include <vector>

#include "engine/room.h"

void set_game_rooms();  // lets every room be furnished when it is read, and sets all scripts
void furnish_room(RoomData& room);  // adds the solids, tiles and backgrounds that its terrain and theme ask for
std::vector<RoomScripts> scripts_outside_levels();
