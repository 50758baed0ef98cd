#pragma once
// Sprites that only room files name. Their rows stand in art/levels/<level>/sprites.tsv, which is read at the start:
// a new one needs no compiling.

#include <string>

#include "engine/sprite.h"

void add_level_sprites();  // appends them to all_sprites(); a faulty row throws a std::runtime_error

// Reads a row: "name group depicts frames width height origin box", parted by tabs. Errors name the `file`.
SpriteInfo sprite_of_row(const std::string& row, const std::string& file);
