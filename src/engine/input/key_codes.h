#pragma once

#include <SDL_keyboard.h>

int code_of(const SDL_Keysym& key);  // a code of engine/input.h; 0 if the key has none
