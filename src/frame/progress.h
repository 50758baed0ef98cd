#pragma once
// What a save tells about the player's progress through the tower.

#include <span>

#include "engine/files.h"

// The tower's levels, as the save names them. The way out of the tower is one more, "exit".
inline constexpr const char* tower_levels[] = {
    "entrance", "medieval",   "ruin",     "dungeon",  // floor 1
    "badland",  "graveyard",  "farm",     "saloon",   // floor 2
    "plage",    "forest",     "minigolf", "space",    // floor 3
    "sewer",    "industrial", "street",   "freezer",  // floor 4
    "chateau",  "kidsparty",  "war",                  // floor 5
};
std::span<const char* const> levels_of_floor(int floor);  // the first floor is 1
inline constexpr const char* tower_bosses[] = {"dizirozad", "vigilante", "noise", "fakepep", "zerodizaz"};  // by floor

int get_percentage(const Ini& game);             // how much is done: 0 to 100, and 101 with every last thing
int count_finished_challenges(const Ini& game);  // how many of the two lap challenges are done
