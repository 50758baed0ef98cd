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

// A binding's keys and buttons at first, as the options file would hold them: for each its type, its value and, for a
// stick, its direction. "2,32786,-1,1,32781," is the left stick (2) pushed up (-1), and the pad's button (1) for up.
struct Default {
  const char* name;
  const char* keys;
  const char* pad;
};
static constexpr Default defaults[bind::names] = {
    {"menu_reset_binds", "0,112,", "1,32777,"},
    {"menu_up", "0,38,", "2,32786,-1,1,32781,"},
    {"menu_down", "0,40,", "2,32786,1,1,32782,"},
    {"menu_left", "0,37,", "2,32785,-1,1,32783,"},
    {"menu_right", "0,39,", "2,32785,1,1,32784,"},
    {"menu_start", "0,27,", "1,32778,"},
    {"menu_select", "0,90,0,32,", "1,32769,"},
    {"menu_back", "0,88,0,27,", "1,32770,"},
    {"menu_delete", "0,67,", "1,32772,"},
    {"menu_quit", "0,88,", "1,32771,"},
    {"player_up", "0,38,", "2,32786,-1,1,32781,"},
    {"player_right", "0,39,", "2,32785,1,1,32784,"},
    {"player_left", "0,37,", "2,32785,-1,1,32783,"},
    {"player_down", "0,40,", "2,32786,1,1,32782,"},
    {"player_jump", "0,90,", "1,32769,"},
    {"player_slap", "0,88,", "1,32771,"},
    {"player_taunt", "0,67,", "1,32772,"},
    {"player_shoot", "0,65,", "1,32770,"},
    {"player_attack", "0,16,", "1,32776,1,32774,"},
    {"player_groundpound", "", ""},
    {"player_superjump", "", ""},
};

// All bindings. At first they have the defaults; `scr_initinput` reads the player's.
static std::array<qfn_input_key, bind::all>& bindings() {
  static std::array<qfn_input_key, bind::all> all = [] {
    std::array<qfn_input_key, bind::all> all;
    for (int i = 0; i < bind::names; ++i) {
      all[i].actions = *qfn_input_deserialize(defaults[i].keys);
      all[i + bind::pad_twin].actions = *qfn_input_deserialize(defaults[i].pad);
    }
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

void bindings_of_this_frame() {
  static int updated_in = -1;
  if (updated_in == input::turn()) return;
  updated_in = input::turn();
  qfn_input_update(player_device());
}

static bool either(bind::Name name, bool qfn_input_key::*flag) {
  bindings_of_this_frame();
  return bindings()[name].*flag || bindings()[name + bind::pad_twin].*flag;
}
bool held(bind::Name name) { return either(name, &qfn_input_key::held); }
bool pressed(bind::Name name) { return either(name, &qfn_input_key::pressed); }

void use_presses() {
  bindings_of_this_frame();
  for (qfn_input_key& binding : bindings()) binding.pressed = false;
  input::use_all();
}

// ---- The options file --------------------------------------------------------------------------

static std::string stored_name(int name) {
  return std::string(defaults[name % bind::names].name) + (name >= bind::pad_twin ? "C" : "");
}

std::string qfn_input_serialize(const std::vector<qfn_input_action>& actions) {
  std::string text;
  for (const qfn_input_action& action : actions) {
    text += concat(action.type, ",", action.value, ",");
    if (action.type == qfn_input_action::stick) text += concat(action.joystick_direction, ",");
  }
  return text;
}

// The smallest and the largest `value` of an action of this type
static std::pair<int, int> values_of(int type) {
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
    const auto type = number(qfn_input_action::key, qfn_input_action::stick);
    if (!type) return {};
    const auto [first, last] = values_of(*type);
    const auto value = number(first, last);
    if (!value) return {};
    std::optional<int> direction = 0;
    if (type == qfn_input_action::stick) direction = number(-1, 1);
    if (!direction) return {};
    actions.push_back({.type = *type, .value = *value, .joystick_direction = *direction});
  }
  return actions;
}

void qfn_input_ini_write(Ini& options, int name) {
  options.set("Input", stored_name(name), qfn_input_serialize(qfn_input_get(name).actions));
}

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

void scr_initinput(const Ini& options) {
  for (int name = 0; name < bind::all; ++name) {
    const Default& binding = defaults[name % bind::names];
    const char* at_first = name < bind::pad_twin ? binding.keys : binding.pad;
    const bool stored = name % bind::names != bind::menu_reset_binds;
    const std::string text = stored ? options.text("Input", stored_name(name), at_first) : at_first;
    auto actions = qfn_input_deserialize(text);
    if (!actions) {
      complain("saveData.ini: Input, ", stored_name(name), ": no such keys: ", text.substr(0, 40));
      actions = qfn_input_deserialize(at_first);
    }
    if (stored) trace(stored_name(name), ": ", qfn_input_serialize(*actions));
    bindings()[name] = {.actions = std::move(*actions)};
  }

  const InputSettings standard;
  for (const StickSetting& one : stick_settings)
    global.*one.value = number_within(0, 1, options, "saveData.ini", "InputConfig", one.key, standard.*one.value);
  for (const Switch& one : switches) global.*one.value = options.flag("InputConfig", one.key, standard.*one.value);
  scr_initinput2(options);  // the second player's keys
  global.spr_gamepadbuttons = spr_gamepadicons;
  global.spr_joystick = spr_joystickicons;
}

void set_controller_config() {
  Ini& options = savesystem().ini_str_options;
  for (const StickSetting& one : stick_settings) options.set("InputConfig", one.key, global.*one.value);
  for (const Switch& one : switches) options.set("InputConfig", one.key, global.*one.value);
}
