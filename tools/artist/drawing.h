#pragma once
// A picture as a list of steps: shapes are gathered, then painted in one colour. The sources in art/ make
// such lists, and only lists that differ from the last build's are drawn anew.

#include <vector>

#include "engine/draw.h"

struct Row;

struct Step {
  enum What : int {
    move, line, curve, close,  // build a path
    fill,                      // the path's inside joins the shape
    stroke,                    // a line along the path joins the shape; number: its width
    paint,                     // paints the shape; numbers: thickness of its outline, shift of its shade (x, y)
  };
  enum Where : int { anywhere, inside, erase };  // inside: only over the last shape that was painted anywhere

  What what;
  float numbers[6];
  Colour colour{}, shade{}, outline{};
  Where where = anywhere;
};
using Drawing = std::vector<Step>;

struct Picture {
  draw::Pixels pixels;  // trimmed to what is drawn
  int x = 0, y = 0;     // its place in the frame
};

// Draws without smoothing: each pixel has one of the colours that were named. Parts outside the frame are kept
// up to the row's margin.
Picture draw_picture(const Drawing& drawing, const Row& row);
