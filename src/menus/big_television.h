#pragma once
// The large television on which the options stand, with the chef beside it.
//
//   draw_big_television(backdrop, 1, selected);      one of the pictures of `spr_option_bg`; he listens to that page
//   draw::text(big_glass().left, ...);               what is written on it

#include "engine/sprite.h"

Box big_glass();  // where there is room to write
void draw_big_television(int page, double dial);  // `dial`: how often the knob was turned on
