/*
 * Turns calls for sprites, pictures and shapes into quads for the graphics device. A sprite call
 * makes a matrix and a paint from its look, finds the pieces of the frame, and puts each one with
 * both; stretched sprites go through `sprite_part`. Shapes take colour and alpha from the shared
 * `pen` instead, and end in `parallelogram`, which adds one quad. Places count in the current
 * target's coordinates, so the target must be set first.
 */
#include "engine/draw.h"

#include "engine/draw/art.h"

namespace draw {

// ---- Sprites -----------------------------------------------------------------------------------

// Notes the sprite for a test that looks on, also if no picture is drawn.
static void show_to_witness(Sprite sprite, const Look& look) {
  if (witness && sprite && look.alpha > 0) witness->insert(sprite);
}

static std::span<const Piece> frame_of(Sprite sprite, double frame) {
  return art_of(sprite).frame(frame_number(sprite, frame));
}

void sprite(Sprite sprite, double frame, double x, double y, const Look& look) {
  show_to_witness(sprite, look);
  if (!can_draw() || !sprite) return;
  const device::Paint paint = paint_of(look);
  if (!paint.tint.a) return;
  const Point origin{double(sprite->origin_x), double(sprite->origin_y)};
  const Matrix matrix = matrix_of({x, y}, origin, look);
  for (const Piece& piece : frame_of(sprite, frame)) put(piece, matrix, paint);
}

// The part's corner stands in for the sprite's origin, so this corner comes to lie at x, y. The
// area is in the sprite's own pixels: left 8 and width 16 show the columns from 8 up to 24.
void sprite_part(Sprite sprite, double frame, double left, double top, double width, double height, double x,
                 double y, const Look& look) {
  show_to_witness(sprite, look);
  if (!can_draw() || !sprite) return;
  const device::Paint paint = paint_of(look);
  const Matrix matrix = matrix_of({x, y}, {left, top}, look);
  for (const Piece& piece : frame_of(sprite, frame))
    put(piece, matrix, paint, {left, top, left + width, top + height});
}

void sprite_stretched(Sprite sprite, double frame, double x, double y, double width, double height,
                      const Look& look) {
  const bool has_size = sprite->width && sprite->height;  // false also if there is no sprite
  if (!has_size) return;
  Look stretched = look;
  // Replaces the look's own scale: a sprite 32 wide gets 2 for a width of 64, whatever was there
  // before. Angle, tint and alpha stay.
  stretched.scale_x = width / sprite->width;
  stretched.scale_y = height / sprite->height;
  sprite_part(sprite, frame, 0, 0, sprite->width, sprite->height, x, y, stretched);
}

// A stretch of the room from left to right, or from top to bottom
struct Stretch {
  double from, to;
};

// The part of a row of tiles that is seen, in pixels from the row's start. It begins with a whole tile: tiles of 32, of
// which the first 50 pixels lie left of the target, are drawn from 32 on.
static Stretch seen_tiles(double start, double length, double tile, const Stretch& seen) {
  // Negative without the `max` if the row starts inside the target: start 100, seen from 0 and
  // tiles of 32 give -4, and tiles would appear before the row.
  const double unseen_tiles = std::max(std::floor((seen.from - start) / tile), 0.0);
  return {unseen_tiles * tile, std::min(length, seen.to - start)};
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
  // With a scale of 0 the loops below would never advance.
  if (tile_width <= 0 || tile_height <= 0) return;
  const Area seen = visible_area();
  const Stretch columns = seen_tiles(x, width, tile_width, {seen.left, seen.right});
  const Stretch rows = seen_tiles(y, height, tile_height, {seen.top, seen.bottom});
  const device::Transform& view = device::target().transform;
  const device::Paint paint = paint_of(tile);
  const Matrix first = matrix_of({x, y}, {}, tile);
  for (double top = rows.from; top < rows.to; top += tile_height)
    for (double left = columns.from; left < columns.to; left += tile_width) {
      Matrix matrix = first;
      // The matrix counts in pixels of the target, but `left` and `top` in units of the room, so
      // the view scales each step.
      matrix.x += left * view.scale_x;
      matrix.y += top * view.scale_y;
      // In the sprite's pixels, hence the division: with width 100 and a sprite 16 wide at scale
      // 2, the tile at 96 keeps (100 - 96) / 2 = 2 columns. The tile at 0 gets 50, more than it
      // has, and stays whole.
      const Area part{0, 0, (width - left) / tile.scale_x, (height - top) / tile.scale_y};  // cut at the edges
      for (const Piece& piece : frame_of(sprite, frame)) put(piece, matrix, paint, part);
    }
}

void picture(const Picture& picture, double x, double y, const Look& look) {
  if (!can_draw() || !picture) return;
  const Matrix matrix = matrix_of({x, y}, {}, look);
  device::Quad& quad = device::add(paint_of(look), *picture.texture());
  set_place(quad, matrix, picture.width(), picture.height());
  quad.left = quad.top = 0;
  quad.width = static_cast<float>(picture.width());
  quad.height = static_cast<float>(picture.height());
}

// ---- Shapes ------------------------------------------------------------------------------------

// Draws a parallelogram, given by a corner and the ends of the two edges that leave it.
static void parallelogram(Point corner, Point right, Point down, std::uint8_t fill = 0) {
  if (!can_draw()) return;
  const device::Transform& view = device::target().transform;
  device::Paint paint = paint_of({.tint = pen.colour, .alpha = pen.alpha});
  paint.fill = fill;
  // Only the corner is shifted, as the edges are differences. With scale 2 and shift -5, a
  // rectangle at x 10 with width 30 gets x 15 and right_x 60.
  const Matrix edges{.x = corner.x * view.scale_x + view.shift_x,
                     .y = corner.y * view.scale_y + view.shift_y,
                     .right_x = (right.x - corner.x) * view.scale_x,
                     .right_y = (right.y - corner.y) * view.scale_y,
                     .down_x = (down.x - corner.x) * view.scale_x,
                     .down_y = (down.y - corner.y) * view.scale_y};
  set_place(device::add(paint), edges, 1, 1);
}

void rectangle(double x, double y, double width, double height) {
  parallelogram({x, y}, {x + width, y}, {x, y + height});
}
void outline(double x, double y, double width, double height, double thickness) {
  // The sides fill only the height between the two bars, as a corner painted twice would show with
  // a translucent pen. Height 20 and thickness 3 leave 14.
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
  // A line without length has no direction; with that of x it becomes a dot one pixel long.
  const double along_x = length ? (x2 - x1) / length : 1, along_y = length ? (y2 - y1) / length : 0;
  const double side_x = -along_y * thickness / 2, side_y = along_x * thickness / 2;
  // Adding 0.5 leads to the pixel's middle, and half a pixel more at each end covers it whole.
  // From 2, 5 to 6, 5 with thickness 1, x runs from 2 to 7 and y from 5 to 6.
  const Point from{x1 + 0.5 - along_x / 2, y1 + 0.5 - along_y / 2};
  const Point to{x2 + 0.5 + along_x / 2, y2 + 0.5 + along_y / 2};
  parallelogram({from.x - side_x, from.y - side_y}, {to.x - side_x, to.y - side_y}, {from.x + side_x, from.y + side_y});
}

void clear(Colour colour) { device::clear(colour); }

// For the screen layer: in the world, 0, 0 is a place in the room, not the view's corner.
void cover_screen(Colour colour, double alpha) {
  const With with({.colour = colour, .alpha = alpha});
  rectangle(0, 0, width(), height());
}
void cover_view(Colour colour, double alpha) {
  const With with({.colour = colour, .alpha = alpha});
  rectangle(view.x - 1, view.y - 1, view.width + 2, view.height + 2);  // it may lie between two pixels
}

}  // namespace draw

// Goes on for a witness even if the device is not ready, since `draw::sprite` notes the sprite
// before it tests whether it can draw.
void Instance::draw_self() {
  if (!sprite->width || !(draw::ready() || draw::witness)) return;
  draw::sprite(sprite, frame, x, y, {scale_x * draw_scale_x, scale_y * draw_scale_y, angle, tint, alpha});
}
