#pragma once
// Helpers that draw the rank screen.

#include <algorithm>
#include <string_view>

#include "engine/draw.h"

namespace award {

// How far something has come, 0 to 1, that begins at the age `from` and lasts `frames`.
inline double share(int age, int from, int frames) { return std::clamp(1.0 * (age - from) / frames, 0.0, 1.0); }

inline void write(const draw::Font* font, draw::Align align, double x, double y, std::string_view text,
                  Colour colour = white, double scale = 1) {
  draw::pen = {.colour = colour, .font = font, .align_x = align, .align_y = draw::Align::middle};
  draw::text(x, y, text, scale);
}

inline void fill(Colour colour, double alpha = 1) { draw::pen = {.colour = colour, .alpha = alpha}; }

}  // namespace award
