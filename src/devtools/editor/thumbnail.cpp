// Small pictures of sprites on the editor's buttons and in its lists.

#include <algorithm>

#include "devtools/editor/widgets.h"
#include "engine/draw.h"

// Pixels of a picture along one axis, counted from its origin
struct Span {
  Span(double from, double to) : from(from), to(to) {}
  double from, to;
  double length() const { return to - from; }
  double middle() const { return (from + to) / 2; }
};

// As much around a figure as so many pixels can show:
//
//   picture   |-------------------------|   with much air around its figure
//   figure          |-----------|
//   shown         |---------------|
static Span shown_around(Span figure, Span picture, double pixels) {
  const double beside = (pixels - figure.length()) / 2;
  return {std::max(figure.from - beside, picture.from), std::min(figure.to + beside, picture.to)};
}

// The figure is scaled by its box: with all the air in its picture it would be a speck.
void draw_thumbnail(Sprite sprite, double x, double y, double size) {
  const Span picture_x(-sprite->origin_x, sprite->width - sprite->origin_x);
  const Span picture_y(-sprite->origin_y, sprite->height - sprite->origin_y);
  const Box box = sprite->box;
  const Span figure_x = box.empty() ? picture_x : Span(box.left, box.right + 1);
  const Span figure_y = box.empty() ? picture_y : Span(box.top, box.bottom + 1);
  const double scale = std::min(1.0, size / std::max(figure_x.length(), figure_y.length()));

  const Span shown_x = shown_around(figure_x, picture_x, size / scale);
  const Span shown_y = shown_around(figure_y, picture_y, size / scale);
  const double left = x + size / 2 + (shown_x.from - figure_x.middle()) * scale;  // the figure stands in the middle
  const double top = y + size / 2 + (shown_y.from - figure_y.middle()) * scale;
  draw::sprite_part(sprite, 0, shown_x.from - picture_x.from, shown_y.from - picture_y.from, shown_x.length(),
                    shown_y.length(), left, top, {.scale_x = scale, .scale_y = scale});
}
