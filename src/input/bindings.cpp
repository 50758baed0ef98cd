#include "input/bindings.h"

#include <array>
#include <charconv>

#include "engine/input.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "input/devices.h"
#include "input/second_player.h"
#include "sprites.h"

using Actions = std::vector<qfn_input_action>;
static qfn_input_action a_key(int code) { return {.type = qfn_input_action::key, .value = code}; }
static qfn_input_action a_button(int button) {
  return {.type = qfn_input_action::button, .value = first_button + button};
}
static qfn_input_action a_stick(pad::Axis axis, int direction) {
  return {.type = qfn_input_action::stick, .value = first_axis + axis, .joystick_direction = direction};
}

// What a binding has at first. `name` is its name in the options file.
struct Default {
  const char* name;
  Actions keys, pad;
};
static const Default& default_of(int binding) {
  static const Actions up{a_stick(pad::left_y, -1), a_button(pad::up)};
  static const Actions down{a_stick(pad::left_y, 1), a_button(pad::down)};
  static const Actions left{a_stick(pad::left_x, -1), a_button(pad::left)};
  static const Actions right{a_stick(pad::left_x, 1), a_button(pad::right)};
  static const Default defaults[bind::names] = {
      {"menu_reset_binds", {a_key(key::f1)}, {a_button(pad::select)}},
      {"menu_up", {a_key(key::up)}, up},
      {"menu_down", {a_key(key::down)}, down},
      {"menu_left", {a_key(key::left)}, left},
      {"menu_right", {a_key(key::right)}, right},
      {"menu_start", {a_key(key::escape)}, {a_button(pad::start)}},
      {"menu_select", {a_key('Z'), a_key(key::space)}, {a_button(pad::face1)}},
      {"menu_back", {a_key('X'), a_key(key::escape)}, {a_button(pad::face2)}},
      {"menu_delete", {a_key('C')}, {a_button(pad::face4)}},
      {"menu_quit", {a_key('X')}, {a_button(pad::face3)}},
      {"player_up", {a_key(key::up)}, up},
      {"player_right", {a_key(key::right)}, right},
      {"player_left", {a_key(key::left)}, left},
      {"player_down", {a_key(key::down)}, down},
      {"player_jump", {a_key('Z')}, {a_button(pad::face1)}},
      {"player_slap", {a_key('X')}, {a_button(pad::face3)}},
      {"player_taunt", {a_key('C')}, {a_button(pad::face4)}},
      {"player_shoot", {a_key('A')}, {a_button(pad::face2)}},
      {"player_attack", {a_key(key::shift)}, {a_button(pad::trigger_right), a_button(pad::shoulder_right)}},
      {"player_groundpound", {}, {}},
      {"player_superjump", {}, {}},
  };
  return defaults[binding % bind::names];
}
static const Actions& default_actions(int binding) {
  return binding < bind::pad_twin ? default_of(binding).keys : default_of(binding).pad;
}

// All bindings. At first they have the defaults; `scr_initinput` reads the player's.
static std::array<qfn_input_key, bind::all>& bindings() {
  static std::array<qfn_input_key, bind::all> all = [] {
    std::array<qfn_input_key, bind::all> all;
    for (int i = 0; i < bind::all; ++i) all[i].actions = default_actions(i);
    return all;
  }();
  return all;
}

qfn_input_key& qfn_input_get(int name) { return bindings()[name]; }

// ---- Every frame -------------------------------------------------------------------------------

static void update_stick(qfn_input_action& side, int device) {
  const auto axis = static_cast<pad::Axis>(side.value - first_axis);
  const bool sideways = axis == pad::left_x || axis == pad::right_x;
  const double zone =
      sideways ? global.input_controller_deadzone_horizontal : global.input_controller_deadzone_vertical;
  side.axis_value = input::pad_axis(device, axis);
  const int direction = side.joystick_direction;
  const double push = direction ? side.axis_value * direction : std::abs(side.axis_value);

  const bool was_held = side.held, past = push > global.input_controller_deadzone_press;
  side.held = push > zone;
  // At exactly `zone`, a stick without a direction is neither held nor released.
  side.released = was_held && (direction ? !side.held : push < zone);
  side.pressed = past && !side.stickpressed;
  side.stickpressed = past;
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

// ---- The options file --------------------------------------------------------------------------

static std::string stored_name(int name) {
  return std::string(default_of(name).name) + (name >= bind::pad_twin ? "C" : "");
}

std::string qfn_input_serialize(const std::vector<qfn_input_action>& actions) {
  std::string text;
  for (const qfn_input_action& action : actions) {
    text += concat(static_cast<int>(action.type), ",", action.value, ",");
    if (action.type == qfn_input_action::stick) text += concat(action.joystick_direction, ",");
  }
  return text;
}

// The smallest and the largest `value` of an action of this type
static std::pair<int, int> values_of(qfn_input_action::Type type) {
  switch (type) {
    case qfn_input_action::key: return {1, 255};
    case qfn_input_action::button: return {first_button, first_button + pad::buttons - 1};
    default: return {first_axis, first_axis + pad::axes - 1};
  }
}

std::optional<std::vector<qfn_input_action>> qfn_input_deserialize(std::string_view text) {
  const auto number = [&text](int from, int to) -> std::optional<int> {
    int value = 0;
    const char* end = text.data() + text.size();
    const auto [rest, fault] = std::from_chars(text.data(), end, value);
    if (fault != std::errc() || rest == end || *rest != ',' || value < from || value > to) return {};
    text.remove_prefix(rest + 1 - text.data());
    return value;
  };
  constexpr std::size_t longest = 3000;  // letters: enough for all keys, buttons and sticks together
  if (text.size() > longest) return {};
  std::vector<qfn_input_action> actions;
  while (!text.empty()) {
    const auto number_of_type = number(qfn_input_action::key, qfn_input_action::stick);
    if (!number_of_type) return {};
    const auto type = static_cast<qfn_input_action::Type>(*number_of_type);
    const auto [first, last] = values_of(type);
    const auto value = number(first, last);
    if (!value) return {};
    std::optional<int> direction = 0;
    if (type == qfn_input_action::stick) direction = number(-1, 1);
    if (!direction) return {};
    actions.push_back({.type = type, .value = *value, .joystick_direction = *direction});
  }
  return actions;
}

void qfn_input_ini_write(Ini& options, int name) {
  options.set("Input", stored_name(name), qfn_input_serialize(qfn_input_get(name).actions));
}

// The settings of sticks and moves, by their keys in the section "InputConfig"
struct StickSetting {
  const char* key;
  double InputSettings::*value;
};
static constexpr StickSetting stick_settings[] = {
    {"deadzone", &InputSettings::input_controller_deadzone},
    {"deadzone_vert", &InputSettings::input_controller_deadzone_vertical},
    {"deadzone_horiz", &InputSettings::input_controller_deadzone_horizontal},
    {"deadzonepress", &InputSettings::input_controller_deadzone_press},
    {"deadzonesuperjump", &InputSettings::gamepad_deadzone_superjump},
    {"deadzonecrouch", &InputSettings::gamepad_deadzone_crouch},
};
struct Switch {
  const char* key;
  bool InputSettings::*value;
};
static constexpr Switch switches[] = {
    {"superjump", &InputSettings::gamepad_superjump},
    {"groundpound", &InputSettings::gamepad_groundpound},
    {"kb_superjump", &InputSettings::keyboard_superjump},
    {"kb_groundpound", &InputSettings::keyboard_groundpound},
};

// A binding as the options file has it. If the file has none, or a damaged one, it is the default.
static Actions read_actions(const Ini& options, int binding) {
  const Actions& at_first = default_actions(binding);
  const std::string name = stored_name(binding);
  const std::string text = options.text("Input", name, qfn_input_serialize(at_first));
  const auto stored = qfn_input_deserialize(text);
  if (!stored) complain("saveData.ini: Input, ", name, ": no such keys: ", text.substr(0, 40));
  const Actions& actions = stored ? *stored : at_first;
  trace(name, ": ", qfn_input_serialize(actions));
  return actions;
}

void scr_initinput(const Ini& options) {
  for (int i = 0; i < bind::all; ++i) {
    const bool is_stored = i % bind::names != bind::menu_reset_binds;
    bindings()[i] = {.actions = is_stored ? read_actions(options, i) : default_actions(i)};
  }

  const InputSettings standard;
  for (const auto& [key, value] : stick_settings)
    global.*value = number_within(0, 1, options, "saveData.ini", "InputConfig", key, standard.*value);
  for (const auto& [key, value] : switches) global.*value = options.flag("InputConfig", key, standard.*value);
  scr_initinput2(options);  // the second player's keys
  global.spr_gamepadbuttons = spr_gamepadicons;
  global.spr_joystick = spr_joystickicons;
}

void set_controller_config() {
  Ini& options = savesystem().ini_str_options;
  for (const auto& [key, value] : stick_settings) options.set("InputConfig", key, global.*value);
  for (const auto& [key, value] : switches) options.set("InputConfig", key, global.*value);
}
