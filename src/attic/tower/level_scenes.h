#pragma once
// What beaten levels change in the first hub, as steps of its scenes. See cutscene.h.

#include "story/cutscene.h"

cutscene_step cutscene_entrance_start();   // the players turn to the view
cutscene_step cutscene_medieval_start();   // the same, and leaves a hidden double of each player
cutscene_step cutscene_medieval_start2();  // shows these doubles
cutscene_step cutscene_entrance_middle();  // the pillars fall
cutscene_step cutscene_dungeon_middle();   // the pots fall
cutscene_step cutscene_medieval_middle();  // the platforms rise
cutscene_step cutscene_farm_middle();      // the queue of hens goes home, until one of them is out of view
cutscene_step cutscene_space_middle();     // the boat lands

// The end of each scene: puts all players where they left the hub, frees them, and notes in the save that the scene of
// this level, like "entrance", was seen.
cutscene_step cutscene_level_end(const char* level);
