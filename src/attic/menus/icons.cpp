#include "attic/menus/icons.h"

#include "engine/input.h"
#include "global.h"

// Frames of the arrows among the pictures of a pad's buttons
static constexpr int up = 4, down = 5, left = 16, right = 17;

input_icon scr_get_tutorial_key(int keycode) {
  switch (keycode) {
    case key::up: return {global.spr_gamepadbuttons, up, ""};
    case key::down: return {global.spr_gamepadbuttons, down, ""};
    case key::left: return {global.spr_gamepadbuttons, left, ""};
    case key::right: return {global.spr_gamepadbuttons, right, ""};
  }
  return *qfn_get_icon({.type = qfn_input_action::key, .value = keycode});  // every key has one
}

int scr_get_gamepadicon(int button) {
  static constexpr int frames[pad::buttons] = {1, 2, 0, 3,        // the four buttons on the right
                                               8, 7, 6, 9,        // shoulders and triggers
                                               no_icon, no_icon,  // select and start
                                               10, 11,            // the sticks
                                               up, down, left, right};
  return button >= first_button && button < first_axis ? frames[button - first_button] : no_icon;
}
