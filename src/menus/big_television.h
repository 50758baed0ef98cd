#pragma once
// The large television on which the options stand, with the chef beside it.
//
//   draw_big_television(1, selected);         one of the pictures of `spr_option_bg`: he listens to that group of pages
//   draw::text(big_glass().left, ...);        what is written on it

#include "engine/sprite.h"

Box big_glass();  // where there is room to write
// `dial`: how often the knob was turned on. `pattern`: in place of the group's own
void draw_big_television(int group, double dial, Sprite pattern = {});
