#pragma once
// Older pictures of keys and buttons. No menu shows them.

#include "input/icons.h"

input_icon scr_get_tutorial_key(int code);  // the arrow keys look like those of a pad
int scr_get_gamepadicon(int button);        // the frame on an older sheet of buttons, or -4
