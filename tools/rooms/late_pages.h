#pragma once
// Finds late pages: textures that the game would have to read in mid-run, because their group is not loaded.

#include <set>
#include <string>

#include "level/cycle/levels.h"

using TextureGroups = std::set<std::string>;

TextureGroups groups_loaded_in(const Level& level);   // with the player as he is now
void refuse_late_pages(const TextureGroups& loaded);  // throws if a sprite of any other group is drawn
