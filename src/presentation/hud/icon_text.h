#pragma once
// Texts that name buttons: "[M] to run" shows the key or pad button that runs at this moment.
//
//   IconText text = scr_compile_icon_text("[J] to jump");   measured in the pen's font, once
//   scr_draw_text_arr(x, y, text);                          with the same font, every frame
//
//   [U] [D] [L] [R] directions   [F] [B] forward and backward   [J] jump   [G] grab   [M] dash   [T] taunt
//   [s] super jump   [g] ground pound   [S] a gap   in menus: [u] [d] [l] [r]   [c] select   [b] back
//   [x] delete   [q] quit   [p] start   [y] reset keys   {s}shaking/   {u}waving/

#include <string>
#include <string_view>
#include <vector>

#include "engine/world.h"

inline constexpr std::size_t icon_code_length = 3;  // letters of "[J]" and of "{s}"

// A part of a text: words, a button, or a group of parts that move.
struct icon_text_element {
  enum Kind { words, icon, group };
  enum Effect { still, shake, wave };
  double x = 0, y = 0;
  double width = 0;  // of an icon: its width when the text was measured
  Kind kind = words;
  std::string text;  // the words; the code of an icon, such as "[J]"
  Effect effect = still;
  std::vector<icon_text_element> members;
};
using IconText = std::vector<icon_text_element>;

IconText scr_compile_icon_text(std::string_view text);
Point scr_text_arr_size(const IconText& text);  // width and height

// By how many pixels the text has grown since it was measured. If it is not 0, other keys with longer or shorter names
// are in use, and the text has to be measured anew.
double growth_since_measured(const IconText& text);

// `wave_height` is that of the effect `wave`, in pixels.
void scr_draw_text_arr(double x, double y, const IconText& text, Colour colour = white, double alpha = 1,
                       icon_text_element::Effect effect = icon_text_element::still, double wave_height = 1);
