#pragma once

#include <string>
#include <string_view>

#include "engine/sprite.h"

// The pattern on the player's clothes by its name in the save; "none" and unknown names have none.
inline Sprite scr_get_texture_palette(std::string_view name) { return sprite_named("spr_pattern_" + std::string(name)); }
