// What each binding has at first, and what the options file keeps of bindings, sticks and moves.
#include <algorithm>
#include <charconv>

#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "input/bindings.h"
#include "input/second_player.h"
#include "sprites.h"

using Actions = std::vector<qfn_input_action>;
static qfn_input_action a_key(int code) { return {.type = qfn_input_action::key, .value = code}; }
// Takes the pad's own number of a button and adds first_button, since actions and the options file
// use the shifted number. Sticks are shifted by first_axis in the same way.
static qfn_input_action a_button(int button) {
  return {.type = qfn_input_action::button, .value = first_button + button};
}
static qfn_input_action a_stick(pad::Axis axis, int direction) {
  return {.type = qfn_input_action::stick, .value = first_axis + axis, .joystick_direction = direction};
}

struct Default {
  bind::Name binding;
  const char* name;  // in the options file
  Actions keys, pad;
};

// The keyboard's bindings are numbered from 0, and the pad's follow in the same order from
// bind::count on. Hence the remainder of a division by bind::count leads from either one to the
// keyboard's.
static bool is_for_pad(bind::OfDevice binding) { return binding >= bind::count; }
// The keyboard's binding that does the same
static bind::Name on_keyboard(bind::OfDevice binding) { return static_cast<bind::Name>(binding % bind::count); }

// The tables are static, so they are built on the first call and references into them stay valid.
// Each binding needs a row, even one with empty lists, because the result of the search is used
// without a test for the end.
static const Default& default_of(bind::OfDevice binding) {
  static const Actions up{a_stick(pad::left_y, -1), a_button(pad::up)};
  static const Actions down{a_stick(pad::left_y, 1), a_button(pad::down)};
  static const Actions left{a_stick(pad::left_x, -1), a_button(pad::left)};
  static const Actions right{a_stick(pad::left_x, 1), a_button(pad::right)};
  static const Default defaults[] = {
      {bind::menu_reset_binds, "menu_reset_binds", {a_key(key::f1)}, {a_button(pad::select)}},
      {bind::menu_up, "menu_up", {a_key(key::up)}, up},
      {bind::menu_down, "menu_down", {a_key(key::down)}, down},
      {bind::menu_left, "menu_left", {a_key(key::left)}, left},
      {bind::menu_right, "menu_right", {a_key(key::right)}, right},
      {bind::menu_start, "menu_start", {a_key(key::escape)}, {a_button(pad::start)}},
      {bind::menu_select, "menu_select", {a_key('Z'), a_key(key::space)}, {a_button(pad::face1)}},
      {bind::menu_back, "menu_back", {a_key('X'), a_key(key::escape)}, {a_button(pad::face2)}},
      {bind::menu_delete, "menu_delete", {a_key('C')}, {a_button(pad::face4)}},
      {bind::menu_quit, "menu_quit", {a_key('X')}, {a_button(pad::face3)}},
      {bind::player_up, "player_up", {a_key(key::up)}, up},
      {bind::player_right, "player_right", {a_key(key::right)}, right},
      {bind::player_left, "player_left", {a_key(key::left)}, left},
      {bind::player_down, "player_down", {a_key(key::down)}, down},
      {bind::player_jump, "player_jump", {a_key('Z')}, {a_button(pad::face1)}},
      {bind::player_slap, "player_slap", {a_key('X')}, {a_button(pad::face3)}},
      {bind::player_taunt, "player_taunt", {a_key('C')}, {a_button(pad::face4)}},
      {bind::player_shoot, "player_shoot", {a_key('A')}, {a_button(pad::face2)}},
      {bind::player_attack, "player_attack", {a_key(key::shift)},
       {a_button(pad::trigger_right), a_button(pad::shoulder_right)}},
      {bind::player_groundpound, "player_groundpound", {}, {}},
      {bind::player_superjump, "player_superjump", {}, {}},
  };
  return *std::ranges::find(defaults, on_keyboard(binding), &Default::binding);
}
const Actions& default_actions(bind::OfDevice binding) {
  return is_for_pad(binding) ? default_of(binding).pad : default_of(binding).keys;
}

// ---- The options file --------------------------------------------------------------------------

static std::string stored_name(bind::OfDevice binding) {
  // Both devices share a row, so the pad's entry is told apart by a C: "player_jump" for the
  // keyboard, "player_jumpC" for the pad.
  return std::string(default_of(binding).name) + (is_for_pad(binding) ? "C" : "");
}

// Writes a comma after each number, the last one too, because take_number insists on it. A key or
// button takes two numbers, a stick three: for 'Z' the text is the number of the type, then "90,".
// An empty list gives an empty text.
std::string qfn_input_serialize(const Actions& actions) {
  std::string text;
  for (const qfn_input_action& action : actions) {
    text += concat(static_cast<int>(action.type), ",", action.value, ",");
    if (action.type == qfn_input_action::stick) text += concat(action.joystick_direction, ",");
  }
  return text;
}

// The smallest and the largest `value` of an action of this type
static std::pair<int, int> values_of(qfn_input_action::Type type) {
  // Both limits are included, hence the -1 at the upper ends.
  switch (type) {
    case qfn_input_action::key: return {1, 255};  // all codes of keys
    case qfn_input_action::button: return {first_button, first_button + pad::buttons - 1};
    default: return {first_axis, first_axis + pad::axes - 1};
  }
}

// Takes the next number off a stored text. Unset if there is none, or if it lies outside these limits.
static std::optional<int> take_number(std::string_view& text, std::pair<int, int> limits) {
  // Works on the front of `text` and shortens it only on success: "90,32," gives 90 and leaves
  // "32,". A lone "90" is refused for want of its comma, and so is a number too large for an int.
  int value = 0;
  const char* end = text.data() + text.size();
  const auto [rest, fault] = std::from_chars(text.data(), end, value);
  const bool is_whole = fault == std::errc() && rest != end && *rest == ',';
  if (!is_whole || value < limits.first || value > limits.second) return {};
  text.remove_prefix(rest + 1 - text.data());
  return value;
}

static std::optional<qfn_input_action> take_action(std::string_view& text) {
  // The type has to be read first, since it decides the limits of the value and whether a
  // direction follows. Testing it against key and stick as limits relies on the button's type
  // lying between them in the enum.
  const auto type = take_number(text, {qfn_input_action::key, qfn_input_action::stick});
  if (!type) return {};
  qfn_input_action action{.type = static_cast<qfn_input_action::Type>(*type)};
  const auto value = take_number(text, values_of(action.type));
  const bool has_direction = action.type == qfn_input_action::stick;
  // Without a stick nothing is taken off the text, and the optional holds 0. That counts as set,
  // so the test below refuses only a stick whose direction is absent or out of range.
  const auto direction = has_direction ? take_number(text, {-1, 1}) : 0;
  if (!value || !direction) return {};
  action.value = *value;
  action.joystick_direction = *direction;
  return action;
}

// All or nothing: one bad action discards the whole list, so a binding is never half restored. An
// empty text is no damage, but a binding without any action. The loop ends because each action
// that is read shortens the text.
std::optional<Actions> qfn_input_deserialize(std::string_view text) {
  constexpr std::size_t longest = 3000;  // letters: enough for all keys, buttons and sticks together
  if (text.size() > longest) return {};
  Actions actions;
  while (!text.empty()) {
    const auto action = take_action(text);
    if (!action) return {};
    actions.push_back(*action);
  }
  return actions;
}

void qfn_input_ini_write(Ini& options, bind::OfDevice binding) {
  options.set("Input", stored_name(binding), qfn_input_serialize(qfn_input_get(binding).actions));
}

// The settings of sticks and moves, by their keys in the section "InputConfig"
template <class Value>
struct Setting {
  const char* key;
  Value InputSettings::*value;
};
// Loading and set_controller_config both walk these two tables, so a new row is read and stored
// without further code. Numbers belong here, where loading limits them to 0 to 1; yes-or-no
// settings go into `switches`.
static constexpr Setting<double> stick_settings[] = {
    {"deadzone", &InputSettings::input_controller_deadzone},
    {"deadzone_vert", &InputSettings::input_controller_deadzone_vertical},
    {"deadzone_horiz", &InputSettings::input_controller_deadzone_horizontal},
    {"deadzonepress", &InputSettings::input_controller_deadzone_press},
    {"deadzonesuperjump", &InputSettings::gamepad_deadzone_superjump},
    {"deadzonecrouch", &InputSettings::gamepad_deadzone_crouch},
};
static constexpr Setting<bool> switches[] = {
    {"superjump", &InputSettings::gamepad_superjump},
    {"groundpound", &InputSettings::gamepad_groundpound},
    {"kb_superjump", &InputSettings::keyboard_superjump},
    {"kb_groundpound", &InputSettings::keyboard_groundpound},
};

// A binding as the options file has it. If the file has none, or a damaged one, it is the default.
static Actions read_actions(const Ini& options, bind::OfDevice binding) {
  const Actions& at_first = default_actions(binding);
  const std::string name = stored_name(binding);
  // The default goes in as text, so a missing entry takes the same way through the parser as a
  // stored one and comes out as the default.
  const std::string text = options.text("Input", name, qfn_input_serialize(at_first));
  const auto stored = qfn_input_deserialize(text);
  if (!stored) complain("saveData.ini: Input, ", name, ": no such keys: ", text.substr(0, 40));
  // Refers to one of two lists without a copy. One of them lives in `stored`, which ends with this
  // function, so the list has to be returned by value.
  const Actions& actions = stored ? *stored : at_first;
  trace(name, ": ", qfn_input_serialize(actions));
  return actions;
}

// Sets bindings, sticks, moves and the second player's keys anew from `options`, so changes that
// were not put there before are lost.
void scr_initinput(const Ini& options) {
  for (int i = 0; i < bind::all; ++i) {
    // on_keyboard makes the test hold for both devices, so an entry for this binding in the file
    // is ignored on the pad, too.
    const bool is_stored = on_keyboard(i) != bind::menu_reset_binds;  // that is always F1, and select on the pad
    qfn_input_key& binding = qfn_input_get(i);
    // A finger that is still down, such as the one that chose a reset, must not press again.
    binding = {.actions = is_stored ? read_actions(options, i) : default_actions(i),
               .under_finger = binding.under_finger};
  }

  const InputSettings standard;
  for (const auto& [key, value] : stick_settings)
    global.*value = number_within(0, 1, options, {"saveData.ini", "InputConfig", key}, standard.*value);
  for (const auto& [key, value] : switches) global.*value = options.flag("InputConfig", key, standard.*value);
  scr_initinput2(options);  // the second player's keys

  // Icons show these pictures of buttons and sticks, whatever the pad.
  global.spr_gamepadbuttons = spr_gamepadicons;
  // The touch controls' icon_of relies on the order of this sprite's frames: 0 left, 1 right, 2
  // up, 3 down.
  global.spr_joystick = spr_joystickicons;
}

// Covers only the section "InputConfig". Bindings are stored one at a time by qfn_input_ini_write.
void set_controller_config() {
  Ini& options = savesystem().ini_str_options;
  for (const auto& [key, value] : stick_settings) options.set("InputConfig", key, global.*value);
  for (const auto& [key, value] : switches) options.set("InputConfig", key, global.*value);
}
