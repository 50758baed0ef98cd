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
    stroke,                    // a thick line along the path joins it: width
    paint,                     // the shape: thickness of its outline, way that the shade is shifted (x, y)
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

// No smoothing: each pixel has one of the colours that were named. What reaches out of the frame by up to the
// row's margin is kept.
Picture draw_picture(const Drawing& drawing, const Row& row);
