// Small pictures of sprites on the editor's buttons and in its lists.
#include <algorithm>

#include "devtools/editor/widgets.h"
#include "engine/draw.h"

// Each axis is worked out by itself:
//
//   picture   |-------------------------|   with much air around its figure
//   figure          |-----------|           its box, which is scaled to fit the field
//   shown         |---------------|         as much around the figure as the field has room for

// Pixels along one axis: of a picture, counted from its origin, or of the screen
struct Span {
  double from, to;
  double length() const { return to - from; }
  double middle() const { return (from + to) / 2; }
};

static Span widened(Span figure, Span picture, double room) {
  const double beside = (room - figure.length()) / 2;
  return {std::max(figure.from - beside, picture.from), std::min(figure.to + beside, picture.to)};
}

// What is drawn of a picture along one axis: `length` pixels from its pixel `start` on, at `place` on the screen
struct Cut {
  double start, length, place;
};
static Cut cut(Span picture, Span figure, double scale, Span field) {
  const Span shown = widened(figure, picture, field.length() / scale);
  return {.start = shown.from - picture.from,
          .length = shown.length(),
          .place = field.middle() + (shown.from - figure.middle()) * scale};
}

void draw_thumbnail(Sprite sprite, double x, double y, double size) {
  const Span across(-sprite->origin_x, sprite->width - sprite->origin_x);
  const Span down(-sprite->origin_y, sprite->height - sprite->origin_y);
  // The figure is scaled by its box: with all the air in its picture it would be a speck.
  const Box box = sprite->box;
  const Span figure_across = box.empty() ? across : Span(box.left, box.right + 1);
  const Span figure_down = box.empty() ? down : Span(box.top, box.bottom + 1);
  const double scale = std::min(1.0, size / std::max(figure_across.length(), figure_down.length()));

  const Cut columns = cut(across, figure_across, scale, Span(x, x + size));
  const Cut rows = cut(down, figure_down, scale, Span(y, y + size));
  draw::sprite_part(sprite, 0, columns.start, rows.start, columns.length, rows.length, columns.place, rows.place,
                    {.scale_x = scale, .scale_y = scale});
}
