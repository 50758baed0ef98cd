#include "input/bindings.h"

#include <array>

#include "engine/input.h"
#include "global.h"
#include "input/devices.h"

// All bindings. At first they have the defaults; `scr_initinput` reads the player's.
static std::array<qfn_input_key, bind::all>& bindings() {
  static std::array<qfn_input_key, bind::all> bindings = [] {
    std::array<qfn_input_key, bind::all> made;
    for (int i = 0; i < bind::all; ++i) made[i].actions = default_actions(i);
    return made;
  }();
  return bindings;
}

qfn_input_key& qfn_input_get(int binding) { return bindings()[binding]; }

// ---- Every frame -------------------------------------------------------------------------------

static void update_stick(qfn_input_action& side, int device) {
  const auto axis = static_cast<pad::Axis>(side.value - first_axis);
  const bool sideways = axis == pad::left_x || axis == pad::right_x;
  const double zone =
      sideways ? global.input_controller_deadzone_horizontal : global.input_controller_deadzone_vertical;
  side.axis_value = input::pad_axis(device, axis);
  const int direction = side.joystick_direction;
  const double push = direction ? side.axis_value * direction : std::abs(side.axis_value);

  const bool was_held = side.held, is_pushed_far = push > global.input_controller_deadzone_press;
  side.held = push > zone;
  // At exactly `zone`, a stick without a direction is neither held nor released.
  side.released = was_held && (direction ? !side.held : push < zone);
  side.pressed = is_pushed_far && !side.stickpressed;
  side.stickpressed = is_pushed_far;
}

void qfn_input_action::update(int device) {
  if (type == key) {
    pressed = input::pressed(value);
    held = input::down(value);
    released = input::released(value);
  } else if (type == button) {
    pressed = input::pad_pressed(device, value - first_button);
    held = input::pad_down(device, value - first_button);
    released = input::pad_released(device, value - first_button);
  } else {
    update_stick(*this, device);
  }
}

void qfn_input_key::update(int device) {
  pressed = held = released = false;
  for (qfn_input_action& action : actions) {
    action.update(device);
    pressed |= action.pressed;
    held |= action.held;
    released |= action.released;
  }
}

void qfn_input_key::touch(bool finger) {
  pressed |= finger && !touched;
  held |= finger;
  released |= !finger && touched;
  touched = finger;
}

void qfn_input_update(int device) {
  input::set_dead_zone(device, global.input_controller_deadzone);
  for (qfn_input_key& binding : bindings()) binding.update(device);
}

void update_bindings_once() {
  static int updated_in = -1;
  if (updated_in == input::turn()) return;
  updated_in = input::turn();
  qfn_input_update(player_device());
}

static bool either(bind::Name name, bool qfn_input_key::*flag) {
  update_bindings_once();
  return bindings()[name].*flag || bindings()[name + bind::pad_twin].*flag;
}
bool held(bind::Name name) { return either(name, &qfn_input_key::held); }
bool pressed(bind::Name name) { return either(name, &qfn_input_key::pressed); }

void hide_presses() {
  update_bindings_once();
  for (qfn_input_key& binding : bindings()) binding.pressed = false;
  input::use_all();
}
