#include "engine/draw.h"

#include "engine/draw/art.h"

namespace draw {

// ---- Pieces ------------------------------------------------------------------------------------

// True if an area covers no pixel of the target. It has a corner at (x, y), and its sides run as the matrix says.
static bool outside(const Matrix& m, double x, double y, double width, double height) {
  const device::Texture& target = *device::target().texture;
  auto misses = [](double corner, double side, double other_side, double size) {
    const double last = corner + std::max(side, 0.0) + std::max(other_side, 0.0);
    const double first = corner + std::min(side, 0.0) + std::min(other_side, 0.0);
    return last <= 0 || first >= size;
  };
  return misses(x, m.right_x * width, m.down_x * height, target.width) ||
         misses(y, m.right_y * width, m.down_y * height, target.height);
}

static void set_place(device::Quad& quad, const Matrix& m, double x, double y, double width, double height) {
  quad.x = static_cast<float>(x);
  quad.y = static_cast<float>(y);
  quad.right_x = static_cast<float>(m.right_x * width);
  quad.right_y = static_cast<float>(m.right_y * width);
  quad.down_x = static_cast<float>(m.down_x * height);
  quad.down_y = static_cast<float>(m.down_y * height);
}

// Lays a pattern on the whole frame's own grid, however the frame was trimmed and packed.
static void align_pattern(device::Paint& paint, const Piece& piece) {
  auto shift = [](int from, int to, int size) {
    return static_cast<std::uint16_t>(((to - from) % size + size) % size);
  };
  paint.shift_x = shift(piece.left, piece.x, paint.pattern_width);
  paint.shift_y = shift(piece.top, piece.y, paint.pattern_height);
}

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
  quad.width = static_cast<float>((in_frame.right - in_frame.left) * shrink);
  quad.height = static_cast<float>((in_frame.bottom - in_frame.top) * shrink);
}

void put(const Piece& piece, const Area& part, const Matrix& m, const device::Paint& paint) {
  const Area shown = shown_of(piece, part);
  const double width = shown.right - shown.left, height = shown.bottom - shown.top;
  if (width <= 0 || height <= 0) return;
  const double x = m.x + shown.left * m.right_x + shown.top * m.down_x;
  const double y = m.y + shown.left * m.right_y + shown.top * m.down_y;
  if (outside(m, x, y, width, height)) return;

  const int layer = device::load(*piece.page);
  device::Quad& quad = device::add(paint);
  set_place(quad, m, x, y, width, height);
  set_source(quad, piece, shown);
  quad.paint.layer = static_cast<std::uint8_t>(layer);
  quad.paint.fill |= device::from_page;
  if (paint.pattern_width) align_pattern(quad.paint, piece);
}

void put(const Piece& piece, const Matrix& matrix, const device::Paint& paint) {
  constexpr Area everything{-1e9, -1e9, 1e9, 1e9};
  put(piece, everything, matrix, paint);
}

static Colour tinted(Colour tint, double alpha) {
  tint.a = static_cast<std::uint8_t>(std::clamp(alpha, 0.0, 1.0) * tint.a + 0.5);
  return tint;
}

// Palettes and patterns are less than 256 pixels wide and high.
static void recolour(device::Paint& paint, const Effect& effect) {
  if (!effect.palette) return;
  auto byte = [](int value) { return static_cast<std::uint8_t>(value); };
  const Piece& palette = palette_of(effect.palette);
  paint.fill = device::recoloured;
  paint.palette_layer = byte(device::load(*palette.page));
  paint.palette_x = static_cast<std::uint16_t>(palette.left);
  paint.palette_y = static_cast<std::uint16_t>(palette.top);
  paint.palette_rows = byte(palette.height);
  if (effect.column > 0 && effect.column < palette.width) paint.column = byte(effect.column);
  if (!effect.pattern) return;
  const Piece& pattern = pattern_of(effect.pattern, effect.pattern_frame);
  paint.pattern_layer = byte(device::load(*pattern.page));
  paint.pattern_x = static_cast<std::uint16_t>(pattern.left);
  paint.pattern_y = static_cast<std::uint16_t>(pattern.top);
  paint.pattern_width = byte(pattern.width);
  paint.pattern_height = byte(pattern.height);
}

device::Paint paint_of(const Look& look) {
  device::Paint paint{.tint = tinted(look.tint, look.alpha)};
  const Effect& effect = look.effect;
  if (effect.mode == Effect::recoloured) recolour(paint, effect);
  if (effect.mode != Effect::flat) return paint;
  paint.fill = device::flat;
  auto mix = [](std::uint8_t& channel, int by) { channel = static_cast<std::uint8_t>(channel * by / 255); };
  mix(paint.tint.r, effect.colour.r);
  mix(paint.tint.g, effect.colour.g);
  mix(paint.tint.b, effect.colour.b);
  mix(paint.tint.a, effect.colour.a);
  return paint;
}

static Point place_on_target(const device::Transform& view, double x, double y) {
  Point at{x * view.scale_x + view.shift_x, y * view.scale_y + view.shift_y};
  // Round to whole pixels, so that nothing shimmers. In a scaled view this would open gaps between neighbours.
  if (view.scale_x == 1 && view.scale_y == 1) {
    at.x = pixel(at.x);
    at.y = pixel(at.y);
  }
  return at;
}

Matrix matrix_of(double x, double y, double pivot_x, double pivot_y, const Look& look) {
  const device::Transform& view = device::target().transform;
  const Point at = place_on_target(view, x, y);
  double cosine = 1, sine = 0;
  if (look.angle != 0) {
    const double turn = look.angle * (M_PI / 180);
    cosine = std::cos(turn);
    sine = std::sin(turn);
  }
  Matrix m;
  m.right_x = cosine * look.scale_x * view.scale_x;
  m.right_y = -sine * look.scale_x * view.scale_y;
  m.down_x = sine * look.scale_y * view.scale_x;
  m.down_y = cosine * look.scale_y * view.scale_y;
  m.x = at.x - pivot_x * m.right_x - pivot_y * m.down_x;
  m.y = at.y - pivot_x * m.right_y - pivot_y * m.down_y;
  return m;
}

int frame_number(Sprite sprite, double frame) {
  const int count = std::max(sprite->frames, 1);
  if (frame >= 0 && frame < count) return static_cast<int>(frame);
  const int number = static_cast<int>(std::floor(frame)) % count;
  return number < 0 ? number + count : number;
}
static std::span<const Piece> frame_of(Sprite sprite, double frame) {
  return art_of(sprite).frame(frame_number(sprite, frame));
}

// ---- Sprites -----------------------------------------------------------------------------------

// Notes the sprite for a test that looks on, also if no picture is drawn.
static void show_to_witness(Sprite sprite, const Look& look) {
  if (witness && sprite && look.alpha > 0) witness->insert(sprite);
}

void sprite(Sprite sprite, double frame, double x, double y, const Look& look) {
  show_to_witness(sprite, look);
  if (!can_draw() || !sprite) return;
  const device::Paint paint = paint_of(look);
  if (!paint.tint.a) return;
  const Matrix matrix = matrix_of(x, y, sprite->origin_x, sprite->origin_y, look);
  for (const Piece& piece : frame_of(sprite, frame)) put(piece, matrix, paint);
}

void sprite_part(Sprite sprite, double frame, double left, double top, double width, double height, double x,
                 double y, const Look& look) {
  show_to_witness(sprite, look);
  if (!can_draw() || !sprite) return;
  const device::Paint paint = paint_of(look);
  const Matrix matrix = matrix_of(x, y, left, top, look);
  for (const Piece& piece : frame_of(sprite, frame))
    put(piece, {left, top, left + width, top + height}, matrix, paint);
}

void sprite_stretched(Sprite sprite, double frame, double x, double y, double width, double height,
                      const Look& look) {
  const bool has_size = sprite->width && sprite->height;  // false also if there is no sprite
  if (!has_size) return;
  Look stretched = look;
  stretched.scale_x = width / sprite->width;
  stretched.scale_y = height / sprite->height;
  sprite_part(sprite, frame, 0, 0, sprite->width, sprite->height, x, y, stretched);
}

// The target in one direction: how places in the room become pixels, and how many there are.
struct Axis {
  double scale, shift;
  int size;
};
// The part of a tiled stretch that the target shows, in pixels from the stretch's start. It begins with a whole tile:
// tiles of 32, of which the first 50 pixels lie left of the target, are drawn from 32 on.
struct Stretch {
  double from, to;
};
static Stretch shown_part(double start, double length, double tile, const Axis& target) {
  const double first = (-target.shift / target.scale - start) / tile;
  const double last = ((target.size - target.shift) / target.scale - start) / tile;
  return {std::max(std::floor(first), 0.0) * tile, std::min(length, last * tile)};
}

// Tiles are neither mirrored nor turned, whatever the look says.
static Look upright(Look look) {
  look.scale_x = std::abs(look.scale_x);
  look.scale_y = std::abs(look.scale_y);
  look.angle = 0;
  return look;
}

void sprite_tiled(Sprite sprite, double frame, double x, double y, double width, double height, const Look& look) {
  show_to_witness(sprite, look);
  if (!can_draw() || !sprite) return;
  const Look tile = upright(look);
  const double tile_width = sprite->width * tile.scale_x, tile_height = sprite->height * tile.scale_y;
  if (tile_width <= 0 || tile_height <= 0) return;
  const auto& [texture, view] = device::target();
  const Stretch columns = shown_part(x, width, tile_width, {view.scale_x, view.shift_x, texture->width});
  const Stretch rows = shown_part(y, height, tile_height, {view.scale_y, view.shift_y, texture->height});
  const device::Paint paint = paint_of(tile);
  const Matrix first = matrix_of(x, y, 0, 0, tile);
  for (double top = rows.from; top < rows.to; top += tile_height)
    for (double left = columns.from; left < columns.to; left += tile_width) {
      Matrix matrix = first;
      matrix.x += left * view.scale_x;
      matrix.y += top * view.scale_y;
      const Area part{0, 0, (width - left) / tile.scale_x, (height - top) / tile.scale_y};  // cut at the edges
      for (const Piece& piece : frame_of(sprite, frame)) put(piece, part, matrix, paint);
    }
}

void picture(const Picture& picture, double x, double y, const Look& look) {
  if (!can_draw() || !picture) return;
  const Matrix m = matrix_of(x, y, 0, 0, look);
  device::Quad& quad = device::add(paint_of(look), *picture.texture());
  set_place(quad, m, m.x, m.y, picture.width(), picture.height());
  quad.left = quad.top = 0;
  quad.width = static_cast<float>(picture.width());
  quad.height = static_cast<float>(picture.height());
}

// ---- Shapes ------------------------------------------------------------------------------------

// Draws a parallelogram, given by a corner and the ends of the two edges that leave it.
static void parallelogram(Point corner, Point right, Point down, std::uint8_t fill = 0) {
  if (!can_draw()) return;
  const device::Transform& view = device::target().transform;
  device::Quad& quad = device::add({.tint = tinted(pen.colour, pen.alpha), .fill = fill});
  const Matrix edges{.right_x = (right.x - corner.x) * view.scale_x,
                     .right_y = (right.y - corner.y) * view.scale_y,
                     .down_x = (down.x - corner.x) * view.scale_x,
                     .down_y = (down.y - corner.y) * view.scale_y};
  set_place(quad, edges, corner.x * view.scale_x + view.shift_x, corner.y * view.scale_y + view.shift_y, 1, 1);
}

void rectangle(double x, double y, double width, double height) {
  parallelogram({x, y}, {x + width, y}, {x, y + height});
}
void outline(double x, double y, double width, double height, double thickness) {
  const double inner = height - 2 * thickness;
  rectangle(x, y, width, thickness);
  rectangle(x, y + height - thickness, width, thickness);
  rectangle(x, y + thickness, thickness, inner);
  rectangle(x + width - thickness, y + thickness, thickness, inner);
}
void triangle(Point a, Point b, Point c) { parallelogram(a, b, c, device::half); }
void circle(double x, double y, double radius) {
  parallelogram({x - radius, y - radius}, {x + radius, y - radius}, {x - radius, y + radius}, device::round);
}

// The line covers the pixels at both ends.
void line(double x1, double y1, double x2, double y2, double thickness) {
  const double length = std::hypot(x2 - x1, y2 - y1);
  const double along_x = length ? (x2 - x1) / length : 1, along_y = length ? (y2 - y1) / length : 0;
  const double side_x = -along_y * thickness / 2, side_y = along_x * thickness / 2;
  const Point from{x1 + 0.5 - along_x / 2, y1 + 0.5 - along_y / 2};
  const Point to{x2 + 0.5 + along_x / 2, y2 + 0.5 + along_y / 2};
  parallelogram({from.x - side_x, from.y - side_y}, {to.x - side_x, to.y - side_y}, {from.x + side_x, from.y + side_y});
}

void clear(Colour colour) { device::clear(colour); }

}  // namespace draw

void Instance::draw_self() {
  if (!sprite->width || !(draw::ready() || draw::witness)) return;
  draw::sprite(sprite, frame, x, y, {scale_x * draw_scale_x, scale_y * draw_scale_y, angle, tint, alpha});
}
