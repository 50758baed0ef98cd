#pragma once
// Pictures that only maps name have their rows in art/levels/<level>/sprites.tsv, and no name in the code. They are
// read at the start, so a new one compiles nothing.

void add_level_sprites();  // behind the game's own; throws a std::runtime_error that names a faulty row
