#pragma once
// Pictures of keys and buttons. Made from the binding and the device of this moment, so that a prompt
// always shows what the player has in hand.

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/sprite.h"

struct qfn_input_action;

struct input_icon {
  Sprite sprite;
  int frame = 0;
  std::string str;  // to be written on a key cap, in black
};
std::optional<input_icon> qfn_get_icon(const qfn_input_action& action);
std::vector<input_icon> qfn_get_icons(int binding);
std::optional<input_icon> qfn_get_tutorial_icon(std::string_view binding);  // "player_jump"

std::string scr_keyname(int code);  // "ENTER"; -1 is a key that is waited for
