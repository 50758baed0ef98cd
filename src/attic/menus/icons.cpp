#include "attic/menus/icons.h"

#include "engine/input.h"
#include "global.h"

input_icon scr_get_tutorial_key(int code) {
  switch (code) {
    case key::up: return {global.spr_gamepadbuttons, 4, ""};
    case key::down: return {global.spr_gamepadbuttons, 5, ""};
    case key::left: return {global.spr_gamepadbuttons, 16, ""};
    case key::right: return {global.spr_gamepadbuttons, 17, ""};
  }
  return *qfn_get_icon({.type = qfn_input_action::key, .value = code});
}

int scr_get_gamepadicon(int button) {
  static constexpr int frames[pad::buttons] = {1, 2, 0, 3, 8, 7, 6, 9, -4, -4, 10, 11, 4, 5, 16, 17};
  return button >= first_button && button < first_axis ? frames[button - first_button] : -4;
}
