#pragma once
// Pictures of keys and buttons for older menus. No menu shows them.

#include "input/icons.h"

inline constexpr int no_icon = -4;
input_icon scr_get_tutorial_key(int keycode);  // the arrow keys look like those of a pad
int scr_get_gamepadicon(int button);           // frame of a pad's button in an older sheet, or `no_icon`
