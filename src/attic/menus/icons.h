#pragma once
// Pictures of keys and buttons for older menus. No menu shows them.

#include "input/icons.h"

input_icon scr_get_tutorial_key(int keycode);  // the arrow keys look like those of a pad

// The frame of a pad's button in an older sprite. `button` is a number of the options file, see `first_button`.
int scr_get_gamepadicon(int button);
inline constexpr int no_icon = -4;  // for select and start, which have no picture
