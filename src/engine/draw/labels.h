#pragma once
// Boxes and small texts, of which stand-ins are made.

#include "engine/draw/art.h"

namespace draw {

inline constexpr Colour ink{44, 38, 60};                                   // of lines and letters
inline constexpr Colour cloth{252, 242, 214}, cloth_shade{226, 204, 160};  // behind letters, and under a pattern
void fill(Pixels& image, Box box, Colour colour);
Pixels label(std::string_view text, int width, int height);  // in lines; whatever does not fit is left out
Piece number_plate(int number);

}  // namespace draw
