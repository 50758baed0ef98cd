#pragma once

#include <SDL_keyboard.h>

// The code of engine/input.h for a key: by what is printed on it or else by its place. 0 if it has none.
int code_of(const SDL_Keysym& key);
