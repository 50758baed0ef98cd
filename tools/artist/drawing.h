#pragma once
// A picture as a list of steps: shapes are gathered, then painted in one colour. The sources in art/ make such lists,
// and only lists that differ from the last build's are drawn anew.

#include <vector>

#include "engine/draw.h"

struct Row;  // a sprite in the table of all sprites: script.h

struct Step {
  enum What : int {
    move,    // begins a path at x, y
    line,    // leads the path on to x, y
    curve,   // leads it on in a bend: x, y of the two points that pull at it, and of its end
    close,   // leads the path back to its start
    fill,    // adds the path's inside to the shape
    stroke,  // adds a line along the path to the shape: its width
    paint,   // paints the shape: the numbers that `OfPaint` names
  };
  enum Where : int {
    anywhere,
    inside,  // only the pixels of the last shape that was painted `anywhere`
    erase,   // makes the shape's pixels transparent
  };

  enum OfPaint : int {  // places in `numbers`
    thickness,         // of the outline
    shade_x, shade_y,  // pixels by which the shade is shifted
  };

  What what;
  float numbers[6];  // those that `what` needs, in the order of its comment
  Colour colour{}, shade{}, outline{};
  Where where = anywhere;
};
using Drawing = std::vector<Step>;

struct Picture {
  draw::Pixels pixels;  // trimmed to what is drawn, unless the row is `whole`
  int x = 0, y = 0;     // its place in the frame
};

// Draws one frame of the row's sprite, without smoothing: each pixel has one of the colours that the steps name. Parts
// outside the frame are kept up to the row's margin.
Picture draw_picture(const Drawing& drawing, const Row& row);
