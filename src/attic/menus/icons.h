#pragma once
// Pictures of keys and buttons for older menus. No menu shows them.

#include "input/icons.h"

input_icon scr_get_tutorial_key(int keycode);  // the arrow keys look like those of a pad
inline constexpr int no_icon = -4;
int scr_get_gamepadicon(int button);           // frame of a pad's button in an older sheet, or `no_icon`
