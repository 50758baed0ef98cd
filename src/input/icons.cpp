// What is written on keys, and which icon shows a binding. key_caps.cpp draws them.
#include "input/icons.h"

#include <algorithm>

#include "engine/input.h"
#include "frame/languages.h"
#include "global.h"
#include "input/bindings.h"
#include "input/devices.h"
#include "input/touch.h"
#include "sprites.h"

// Codes of the keys that exist twice. `key::shift` and the like stand for both.
static constexpr int left_shift = 160, right_shift = 161, left_control = 162, right_control = 163, left_alt = 164,
                     right_alt = 165;

// The keys that have a word in place of a letter. A key that the game knows only by its name has no constant.
struct KeyName {
  int code;  // as the options file holds it
  const char* name;
};
static constexpr KeyName key_names[] = {
    {key::shift, "SHIFT"}, {left_shift, "SHIFT"}, {right_shift, "SHIFT"},
    {key::control, "CONTROL"}, {left_control, "CONTROL"}, {right_control, "CONTROL"},
    {key::alt, "ALT"}, {left_alt, "ALT"}, {right_alt, "RALT"},

    {key::escape, "ESCAPE"}, {key::backspace, "BACKSPACE"}, {key::tab, "TAB"}, {key::enter, "ENTER"},
    {key::space, "SPACE"}, {20, "CAPS LOCK"}, {key::super_left, "LEXPLR"}, {key::super_right, "REXPLR"},

    {key::print, "PRINTSCREEN"}, {145, "SCROLLLCK"}, {key::pause, "PAUSE"}, {key::insert, "INSERT"},
    {key::del, "DELETE"}, {key::home, "HOME"}, {key::end, "END"}, {key::page_up, "PAGE UP"},
    {key::page_down, "PAGE DOWN"},

    {144, "NUMLCK"}, {106, "MULTIPLY"}, {107, "ADD"}, {109, "SUBTRACT"}, {110, "DECIMAL"}, {111, "DIVIDE"},

    {186, "SEMICOLON"}, {187, "EQUAL"}, {key::comma, "COMMA"}, {189, "UNDERSCR"}, {190, "DOT"}, {191, "SLASH"},
    {192, "TILDE"}, {219, "LBRACKET"}, {220, "VERTBAR"}, {221, "RBRACKET"}, {222, "APOSTRPH"},
};

// A letter beyond ASCII. Key codes end at 255, so that two bytes are enough.
static std::string letter_in_utf8(int code) {
  return {static_cast<char>(0xC0 | code >> 6), static_cast<char>(0x80 | (code & 0x3F))};
}

std::string scr_keyname(int code) {
  constexpr int no_key_yet = -1;
  switch (code) {
    case no_key_yet: return lang_get_value("option_press_key");
    case key::left: return lang_get_value("key_left");
    case key::up: return lang_get_value("key_up");
    case key::right: return lang_get_value("key_right");
    case key::down: return lang_get_value("key_down");
  }
  for (const KeyName& one : key_names)
    if (one.code == code) return one.name;
  if (code >= key::pad_0 && code <= key::pad_0 + 9) return "NUMPAD " + std::to_string(code - key::pad_0);
  if (code >= key::f1 && code <= key::f12) return "F" + std::to_string(code - key::f1 + 1);
  if (code < 128) return std::string(1, static_cast<char>(code));
  return letter_in_utf8(code);
}

// The left and the right key share a picture.
static int either_side_of(int code) {
  if (code == left_shift || code == right_shift) return key::shift;
  if (code == left_control || code == right_control) return key::control;
  return code;
}

static input_icon icon_of_key(int code) {
  // The keys that show a picture instead of their name, in the order of the pictures
  static constexpr int pictured[] = {key::shift, key::control, key::space, key::up,
                                     key::down,  key::right,   key::left,  key::escape};
  const int* found = std::ranges::find(pictured, either_side_of(code));
  if (found == std::end(pictured)) return {spr_tutorialkey, 0, scr_keyname(code)};
  return {spr_tutorialkeyspecial, static_cast<int>(found - pictured), ""};
}

static input_icon icon_of_button(int button) {
  // All buttons, in the order of the pictures
  static constexpr int buttons[pad::buttons] = {
      pad::face1, pad::face2, pad::face3, pad::face4, pad::trigger_left, pad::trigger_right, pad::shoulder_right,
      pad::shoulder_left, pad::stick_left, pad::stick_right, pad::up, pad::right, pad::down, pad::left, pad::start,
      pad::select};
  const int frame = static_cast<int>(std::ranges::find(buttons, button) - buttons);
  return {global.spr_gamepadbuttons, frame, ""};
}

std::optional<input_icon> qfn_get_icon(const qfn_input_action& action) {
  if (action.type == qfn_input_action::key) return icon_of_key(action.value);
  if (action.type == qfn_input_action::button) return icon_of_button(action.value - first_button);
  if (!action.joystick_direction) return {};
  const int frame_of_axis = 2 * (action.value - first_axis);  // left or up; the next frame is right or down
  return input_icon{global.spr_joystick, action.joystick_direction < 0 ? frame_of_axis : frame_of_axis + 1, ""};
}

std::vector<input_icon> qfn_get_icons(bind::OfDevice binding) {
  std::vector<input_icon> icons;
  for (const qfn_input_action& action : qfn_input_get(binding).actions)
    if (auto icon = qfn_get_icon(action)) icons.push_back(std::move(*icon));
  return icons;
}

std::optional<input_icon> qfn_get_tutorial_icon(bind::Name binding) {
  const auto* touch = first<obj_touch>();
  if (touch && touch->fingers_play)
    if (auto icon = touch->icon_of(binding)) return icon;  // the reset of all keys has no button on the screen
  const bind::OfDevice used = plays_with_pad() ? bind::on_pad(binding) : binding;
  for (const qfn_input_action& action : qfn_input_get(used).actions)
    if (auto icon = qfn_get_icon(action)) return icon;
  return {};
}
