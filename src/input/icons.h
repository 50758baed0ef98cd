#pragma once
// Pictures of keys and buttons. They follow the player's bindings and device at every moment, so that a prompt always
// shows what to press.

#include <optional>
#include <string>
#include <vector>

#include "engine/world.h"
#include "input/bindings.h"

struct input_icon {
  Sprite sprite;
  int frame = 0;
  std::string str;       // what is written on a key cap
  double scale = 1;      // of the picture
  double width() const;  // 32, or more for a key cap with a long word
};
std::optional<input_icon> qfn_get_icon(const qfn_input_action& action);  // of one key, button or direction of a stick
std::vector<input_icon> qfn_get_icons(bind::OfDevice binding);           // of all keys or buttons in this binding
std::optional<input_icon> qfn_get_tutorial_icon(bind::Name binding);     // the one to show for the device in use
// Draws an icon with the pen's alpha; at size 1 it is 32 pixels high.
void draw_icon(const input_icon& icon, double x, double y, Colour tint = white, double size = 1);

std::string scr_keyname(int code);  // "ENTER"; for -1 a text that asks for a key
