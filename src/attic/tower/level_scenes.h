#pragma once
// Steps for the scenes of the older hub, in which a beaten level changes it. See cutscene.h.

#include <string_view>

#include "story/cutscene.h"

cutscene_step cutscene_entrance_start();   // the players turn to the view
cutscene_step cutscene_medieval_start();   // leaves a hidden double of each player
cutscene_step cutscene_medieval_start2();  // shows these doubles
cutscene_step cutscene_entrance_middle();  // the pillars fall
cutscene_step cutscene_dungeon_middle();   // the pots fall
cutscene_step cutscene_medieval_middle();  // the platforms rise
cutscene_step cutscene_farm_middle();      // the queue of hens goes home
cutscene_step cutscene_space_middle();     // the boat lands

void arrive_in_hub();  // puts all players where they left the hub, and frees them

// Calls `arrive_in_hub`, and notes in the save that the scene of this level, like "entrance", was seen.
cutscene_step cutscene_level_end(std::string_view level);
