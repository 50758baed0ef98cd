#pragma once
// Pictures that only maps name have their rows in art/levels/<level>/sprites.tsv, and no name in the code. They are
// read at the start, so a new one compiles nothing.

#include <string>

#include "engine/sprite.h"

void add_level_sprites();  // behind the game's own; throws a std::runtime_error that names a faulty row

// "name group depicts frames width height origin box", between tabs; `file` is for the fault's text
SpriteInfo sprite_of_row(const std::string& row, const std::string& file);
