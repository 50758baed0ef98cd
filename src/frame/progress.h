#pragma once
// What a save tells about the player's progress through the tower.

#include <span>

#include "engine/files.h"

// The tower's levels, as the save names them: four to a floor, and three on the last. The way out of the tower is one
// more, "exit".
inline constexpr const char* tower_levels[] = {
    "entrance", "medieval", "ruin",  "dungeon",    "badland", "graveyard", "farm",    "saloon",    "plage", "forest",
    "minigolf", "space",    "sewer", "industrial", "street",  "freezer",   "chateau", "kidsparty", "war"};
std::span<const char* const> levels_of_floor(int floor);  // the first floor is 1
inline constexpr const char* tower_bosses[] = {"dizirozad", "vigilante", "noise", "fakepep", "zerodizaz"};  // by floor

int get_percentage(const Ini& game);             // of the game that is done: 0 to 100, and 101 with every last thing
int count_finished_challenges(const Ini& game);  // of the two lap challenges
