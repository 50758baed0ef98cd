#pragma once
// Where a sprite's pictures lie: in pages that the build has drawn, or in stand-ins made at run time.
// Shared by draw*.cpp; everybody else includes draw.h.

#include <deque>
#include <span>

#include "engine/draw_device.h"

namespace draw {

struct Image {
  int width = 0, height = 0;
  std::vector<Colour> rows;
  Image() = default;
  Image(int width, int height, Colour colour = {0, 0, 0, 0})
      : width(width), height(height), rows(static_cast<std::size_t>(width) * height, colour) {}
  Colour& at(int x, int y) { return rows[static_cast<std::size_t>(y) * width + x]; }
};

// A rectangle of a texture and its place in the frame. Frames are trimmed, so there may be none.
struct Piece {
  device::Texture* texture = nullptr;
  std::int16_t left = 0, top = 0, width = 0, height = 0;
  std::int16_t x = 0, y = 0;
  std::int16_t zoom = 1;  // large stand-ins are kept small
};

struct Art {
  std::vector<Piece> pieces;
  int each = 1;  // pieces a frame
  std::span<const Piece> frame(int number) const {
    return std::span(pieces).subspan(static_cast<std::size_t>(number) * each, each);
  }
};
const Art& art_of(Sprite sprite);

// Puts an image into a page of images that were made at run time.
Piece keep(const Image& image);

Art stand_in(const SpriteInfo& sprite);

// ---- Putting pieces on the target --------------------------------------------------------------

struct Area {
  double left, top, right, bottom;
};

// From places in a frame to pixels of the target.
struct Matrix {
  double x, y;
  double right_x, right_y, down_x, down_y;
};

// How a quad is coloured, worked out once for all its pieces.
struct Brush {
  Colour tint;
  std::uint8_t way = 0;
};
void put(const Piece& piece, const Matrix& matrix, const Brush& brush);
void put(const Piece& piece, const Area& part, const Matrix& matrix, const Brush& brush);

}  // namespace draw
