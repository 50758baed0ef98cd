#include "input/bindings.h"

#include <array>

#include "engine/input.h"
#include "global.h"
#include "input/devices.h"

// All bindings. At first they have the defaults; `scr_initinput` reads the player's.
static std::array<qfn_input_key, bind::all>& bindings() {
  static auto present = [] {
    std::array<qfn_input_key, bind::all> at_first;
    for (int i = 0; i < bind::all; ++i) at_first[i].actions = default_actions(i);
    return at_first;
  }();
  return present;
}

qfn_input_key& qfn_input_get(bind::OfDevice binding) { return bindings()[binding]; }

// ---- Every frame -------------------------------------------------------------------------------

// How far a stick has to be pushed along this axis to be held
static double dead_zone_of(pad::Axis axis) {
  const bool sideways = axis == pad::left_x || axis == pad::right_x;
  return sideways ? global.input_controller_deadzone_horizontal : global.input_controller_deadzone_vertical;
}

// How far the stick is pushed to this side. Negative: to the other one.
static double push_to(const qfn_input_action& side) {
  const bool either_side = side.joystick_direction == 0;
  return either_side ? std::abs(side.axis_value) : side.axis_value * side.joystick_direction;
}

static void update_stick(qfn_input_action& side, int device) {
  const auto axis = static_cast<pad::Axis>(side.value - first_axis);
  side.axis_value = input::pad_axis(device, axis);
  const double push = push_to(side);

  const bool was_held = side.held;
  side.held = push > dead_zone_of(axis);
  side.released = was_held && !side.held;

  const bool was_pushed_far = side.stickpressed;
  side.stickpressed = push > global.input_controller_deadzone_press;
  side.pressed = side.stickpressed && !was_pushed_far;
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

// A finger counts as one more key of the binding.
void qfn_input_key::put_finger(bool down) {
  pressed |= down && !under_finger;
  held |= down;
  released |= !down && under_finger;
  under_finger = down;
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

// Whether the flag is set for the keyboard's binding or for the pad's
static bool either(bind::Name name, bool qfn_input_key::*flag) {
  update_bindings_once();  // for the first question of a frame
  return bindings()[name].*flag || bindings()[bind::on_pad(name)].*flag;
}
bool held(bind::Name name) { return either(name, &qfn_input_key::held); }
bool pressed(bind::Name name) { return either(name, &qfn_input_key::pressed); }

void hide_presses() {
  update_bindings_once();
  for (qfn_input_key& binding : bindings()) binding.pressed = false;
  input::use_all();
}
