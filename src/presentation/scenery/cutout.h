#pragma once
// A picture that shows only through a shape, as through a window.
//
//   Cutout window;                                           a field of the object that draws it
//   window.draw(x, y, {spr_gate, 1}, [&] { ...what lies behind it, from the shape's upper left corner... });

#include "engine/draw.h"

class Cutout {
 public:
  struct Shape {
    Sprite sprite;
    int frame = 0;
    double scale_x = 1, scale_y = 1;
    bool operator==(const Shape&) const = default;
  };

  // x, y is the upper left corner.
  template <class Behind>
  void draw(double x, double y, const Shape& shape, Behind behind) {
    cut(shape);
    {
      draw::Into into(seen_);
      draw::clear({0, 0, 0, 0});
      behind();
      clear_around();
    }
    draw::picture(seen_, x, y);
  }

 private:
  void cut(const Shape& shape);
  void clear_around() const;

  Shape shape_;
  draw::Picture around_;  // everything but the shape
  draw::Picture seen_;    // what is seen through the shape
};

// For what lies behind: repeats the sprite over a rectangle at 0, 0. One of the copies begins at `from`.
void fill_with(Sprite sprite, double frame, Point from, double width, double height);
