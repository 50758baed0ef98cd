#pragma once
// How the game begins: at the loading bar, or straight in some room.

#include <string>

#include "engine/room.h"

void set_up_game();  // sprites, kinds and rooms: once, before anything else

void start_game();                                             // from the first room on
void start_game_in(Room room, const std::string& door = "A");  // straight into a room, by this door
