#pragma once
// Marks of the long laps: the save keeps how many the player has run in each level, and whether with rank P.

#include <string>

#include "engine/files.h"
#include "engine/sprite.h"

// Called at the rank. Saves the mark of this run's laps, and the achievements that all levels' marks add up to.
void save_lap_result(const std::string& level);
void move_old_lap_marks(Ini& game);  // older saves kept the fifth lap among the marks of the other laps
Sprite lap_badge();  // has a frame for each mark, starting with mark 1

// Clothes that a player wins on the long laps, once for all save files. The entrance hall and the rank screen hand them
// out.
void award_outfit(const char* name, Sprite pattern);  // `name` is its key in the options file
void award_lap_outfits(const Ini& game);  // one for a fourth lap in every level, another if all had rank P
