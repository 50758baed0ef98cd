#pragma once
// What the files that draw the rank screen share.

#include <algorithm>
#include <cmath>
#include <string_view>

#include "engine/draw.h"
#include "frame/utilities.h"

// How much of a movement is done, 0 to 1, if it begins at the age `from` and lasts `frames`.
inline double how_far(int age, int from, int frames) { return std::clamp(1.0 * (age - from) / frames, 0.0, 1.0); }

// Writes a line whose middle lies at the height `y`.
inline void write_line(const draw::Font* font, draw::Align align, double x, double y, std::string_view text,
                       Colour colour = white, double scale = 1) {
  draw::pen = {.colour = colour, .font = font, .align_x = align, .align_y = draw::Align::middle};
  draw::text(x, y, text, scale);
}

// A share from 0 to 1 that looks like chance, but stays the same for a number. Each number has one of each sort. The
// factors mean nothing: any large ones scatter well.
enum class Scatter { x = 1, y, speed, spin };
inline double scattered(int number, Scatter sort) {
  return cycle(std::sin(number * 12.9898 + static_cast<int>(sort) * 78.233) * 43758.5, 0, 1);
}
