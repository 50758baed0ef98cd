/*
 * Draws a black box behind a caption, at three quarters of its alpha.
 */
#include "presentation/hud/captions.h"

#include <cmath>

#include "engine/draw.h"

void shade_caption(double middle, double top, double width, double height, double alpha) {
  const draw::With with({.colour = black, .alpha = 0.75 * alpha});
  constexpr double beside = 12, above = 6;  // pixels around the text
  // For a middle of 100 and a width of 51, the box starts at 62 and is 75 wide.
  draw::rectangle(std::floor(middle - width / 2) - beside, top - above, width + 2 * beside, height + 2 * above);
}
