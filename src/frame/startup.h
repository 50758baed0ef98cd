#pragma once
// How a run of the game begins.

#include <string>

#include "engine/room.h"

void set_up_game();  // sprites, kinds and rooms: once, before anything else

void start_game();  // from the first room on: loading bar, title menu
void start_game_in(Room room, const std::string& door = "A");  // straight into a room, with everybody there
