#pragma once
// Stand-ins for pictures that the build has not drawn, and what they are painted with.

#include "engine/draw/art.h"

namespace draw {

Art stand_in(Sprite sprite);
Art stand_in_tiles();  // in the order of a level's tileset
Art stand_in_palette(Sprite sprite);
Art stand_in_pattern(Sprite sprite);

inline constexpr Colour ink{44, 38, 60};                                   // of their lines and letters
inline constexpr Colour cloth{252, 242, 214}, cloth_shade{226, 204, 160};  // behind letters, and under a pattern
void fill(Pixels& image, Box box, Colour colour);
Pixels label(std::string_view text, int width, int height);  // in lines; whatever does not fit is left out
Piece number_plate(int number);

}  // namespace draw
