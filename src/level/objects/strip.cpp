/*
 * Replaces stretching by repetition: the scale is rounded to a number of copies, and each copy
 * takes an equal share of it.
 */
#include "level/objects/strip.h"

#include "engine/draw.h"
#include "frame/utilities.h"

DEFINE_KIND(Strip)

void draw_repeated(const Instance& piece, double x, double y, double pace) {
  if (!piece.box_at(x, y).grown(cell).touches(view.box())) return;  // a picture may reach beyond its box
  // A scale of 2.6 gives 3 columns at 0.87 each, which still fill the whole width. At least 1
  // prevents a division by zero.
  const double columns = std::max(std::round(std::abs(piece.scale_x)), 1.0);
  const double rows = std::max(std::round(std::abs(piece.scale_y)), 1.0);
  const double frame = cycle(piece.frame + pace * frame_clock.frame(), 0, piece.frames());
  const draw::Look look{.scale_x = piece.scale_x / columns, .scale_y = piece.scale_y / rows, .angle = piece.angle,
                        .tint = piece.tint, .alpha = piece.alpha};
  for (int row = 0; row < rows; ++row)
    for (int column = 0; column < columns; ++column)
      draw::sprite(piece.sprite, frame, x + column * piece.sprite->width * look.scale_x,
                   y + row * piece.sprite->height * look.scale_y, look);
}
