// How a piece of a page becomes a quad on the target.

#include "engine/draw/art.h"

namespace draw {

// ---- Where it lands ----------------------------------------------------------------------------

Area visible_area() {
  const auto& [texture, view] = device::target();
  return {-view.shift_x / view.scale_x, -view.shift_y / view.scale_y,
          (texture->width - view.shift_x) / view.scale_x, (texture->height - view.shift_y) / view.scale_y};
}

static Point place_on_target(const device::Transform& view, Point place) {
  const Point at{place.x * view.scale_x + view.shift_x, place.y * view.scale_y + view.shift_y};
  const bool is_scaled = view.scale_x != 1 || view.scale_y != 1;
  if (is_scaled) return at;  // on whole pixels, gaps would open between neighbours
  return {double(pixel(at.x)), double(pixel(at.y))};  // so that nothing shimmers
}

// Lets a matrix begin at this place of the frame, no longer at its upper left corner.
static Matrix starting_at(Point place, const Matrix& m) {
  return {m.x + place.x * m.right_x + place.y * m.down_x, m.y + place.x * m.right_y + place.y * m.down_y,
          m.right_x, m.right_y, m.down_x, m.down_y};
}

Matrix matrix_of(Point place, Point pivot, const Look& look) {
  const device::Transform& view = device::target().transform;
  const Point at = place_on_target(view, place);
  const double turn = look.angle * (M_PI / 180);
  const double cosine = turn ? std::cos(turn) : 1, sine = turn ? std::sin(turn) : 0;  // most stand upright
  const Matrix pivot_lands_there{.x = at.x,
                                 .y = at.y,
                                 .right_x = cosine * look.scale_x * view.scale_x,
                                 .right_y = -sine * look.scale_x * view.scale_y,
                                 .down_x = sine * look.scale_y * view.scale_x,
                                 .down_y = cosine * look.scale_y * view.scale_y};
  return starting_at({-pivot.x, -pivot.y}, pivot_lands_there);
}

void set_place(device::Quad& quad, const Matrix& m, double width, double height) {
  quad.x = static_cast<float>(m.x);
  quad.y = static_cast<float>(m.y);
  quad.right_x = static_cast<float>(m.right_x * width);
  quad.right_y = static_cast<float>(m.right_y * width);
  quad.down_x = static_cast<float>(m.down_x * height);
  quad.down_y = static_cast<float>(m.down_y * height);
}

// True if a quad of this place and size would cover no pixel of the target.
static bool is_outside(const Matrix& m, double width, double height) {
  const device::Texture& target = *device::target().texture;
  auto misses = [](double corner, double side, double other_side, double size) {
    const double last = corner + std::max(side, 0.0) + std::max(other_side, 0.0);
    const double first = corner + std::min(side, 0.0) + std::min(other_side, 0.0);
    return last <= 0 || first >= size;
  };
  return misses(m.x, m.right_x * width, m.down_x * height, target.width) ||
         misses(m.y, m.right_y * width, m.down_y * height, target.height);
}

// ---- How it is coloured ------------------------------------------------------------------------

static std::uint8_t byte(int value) { return static_cast<std::uint8_t>(value); }

static device::PagePlace begin_of(const Piece& piece) {
  return {static_cast<std::uint16_t>(piece.left), static_cast<std::uint16_t>(piece.top)};
}

// Palettes and patterns are less than 256 pixels wide and high.
static void recolour(device::Paint& paint, const Effect& effect) {
  if (!effect.palette) return;
  const Piece& palette = palette_of(effect.palette);
  paint.fill = device::recoloured;
  paint.palette_layer = byte(device::load(*palette.page));
  paint.palette = begin_of(palette);
  paint.palette_rows = byte(palette.height);
  if (effect.column > 0 && effect.column < palette.width) paint.column = byte(effect.column);
  if (!effect.pattern) return;
  const Piece& pattern = pattern_of(effect.pattern, effect.pattern_frame);
  paint.pattern_layer = byte(device::load(*pattern.page));
  paint.pattern = begin_of(pattern);
  paint.pattern_width = byte(pattern.width);
  paint.pattern_height = byte(pattern.height);
}

static Colour mixed(Colour a, Colour b) {
  return {byte(a.r * b.r / 255), byte(a.g * b.g / 255), byte(a.b * b.b / 255), byte(a.a * b.a / 255)};
}

device::Paint paint_of(const Look& look) {
  device::Paint paint{.tint = look.tint};
  paint.tint.a = static_cast<std::uint8_t>(std::clamp(look.alpha, 0.0, 1.0) * look.tint.a + 0.5);
  if (look.effect.mode == Effect::recoloured) recolour(paint, look.effect);
  if (look.effect.mode == Effect::flat) {
    paint.fill = device::flat;
    paint.tint = mixed(paint.tint, look.effect.colour);
  }
  return paint;
}

// Lays a pattern on the whole frame's own grid, however the frame was trimmed and packed.
static void align_pattern(device::Paint& paint, const Piece& piece) {
  auto shift = [](int from, int to, int size) {
    return static_cast<std::uint16_t>(((to - from) % size + size) % size);
  };
  paint.shift = {shift(piece.left, piece.x, paint.pattern_width), shift(piece.top, piece.y, paint.pattern_height)};
}

// ---- The quad ----------------------------------------------------------------------------------

// What a piece shows of a part of its frame, in pixels of the frame
static Area shown_of(const Piece& piece, const Area& part) {
  return {.left = std::max<double>(piece.x, part.left),
          .top = std::max<double>(piece.y, part.top),
          .right = std::min<double>(piece.x + piece.width * piece.zoom, part.right),
          .bottom = std::min<double>(piece.y + piece.height * piece.zoom, part.bottom)};
}

// Fills a quad from the place in the page where this area of the frame is stored.
static void set_source(device::Quad& quad, const Piece& piece, const Area& in_frame) {
  const double shrink = 1.0 / piece.zoom;  // from the frame to the page
  quad.left = static_cast<float>(piece.left + (in_frame.left - piece.x) * shrink);
  quad.top = static_cast<float>(piece.top + (in_frame.top - piece.y) * shrink);
  quad.width = static_cast<float>(in_frame.width() * shrink);
  quad.height = static_cast<float>(in_frame.height() * shrink);
}

void put(const Piece& piece, const Matrix& matrix, const device::Paint& paint, const Area& part) {
  const Area shown = shown_of(piece, part);
  const double width = shown.width(), height = shown.height();
  if (width <= 0 || height <= 0) return;
  const Matrix place = starting_at({shown.left, shown.top}, matrix);
  if (is_outside(place, width, height)) return;

  const int layer = device::load(*piece.page);
  device::Quad& quad = device::add(paint);
  set_place(quad, place, width, height);
  set_source(quad, piece, shown);
  quad.paint.layer = byte(layer);
  quad.paint.fill |= device::from_page;
  if (paint.pattern_width) align_pattern(quad.paint, piece);
}

}  // namespace draw
