#pragma once
// Finds the pictures of sprites, and puts them onto the target. Code outside this folder includes draw.h.
//
// The build packs pictures into pages, images of many pictures each. A sprite that it has not drawn shows a stand-in: a
// box with its name.

#include <cstdint>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "engine/draw/device.h"

namespace draw {

// ---- Pieces of pages ---------------------------------------------------------------------------

// A rectangle of a page and its place in the frame, which may be larger: frames are trimmed.
struct Piece {
  device::Page* page = nullptr;
  // Small numbers, because there are many pieces
  std::int16_t left = 0, top = 0, width = 0, height = 0;  // in the page
  std::int16_t x = 0, y = 0;                              // in the frame
  std::int16_t zoom = 1;  // drawn so many times larger: large stand-ins are stored small
};
Piece put_in_page(const Pixels& image);  // for images made at run time, none larger than a page

struct Area {  // of a frame, a room or a picture
  double left, top, right, bottom;
  double width() const { return right - left; }
  double height() const { return bottom - top; }
};

// Turns places in a frame into pixels of the target.
struct Matrix {
  double x, y;                              // where the frame's upper left corner lands
  double right_x, right_y, down_x, down_y;  // the way to the next pixel on the right, and to the one below
};

// The pivot, a point of the frame, lands at this place of the room or picture, the rest turned and scaled round it.
Matrix matrix_of(Point place, Point pivot, const Look& look);
device::Paint paint_of(const Look& look);
inline constexpr Area whole_frame{-1e9, -1e9, 1e9, 1e9};
void put(const Piece& piece, const Matrix& matrix, const device::Paint& paint, const Area& part = whole_frame);
// Places a quad where the matrix puts a rectangle of this size.
void set_place(device::Quad& quad, const Matrix& matrix, double width, double height);

inline bool can_draw() { return device::target().texture; }
Area visible_area();  // the part of the room or picture that the target shows

// ---- Pictures of sprites and tiles -------------------------------------------------------------

struct Art {
  std::vector<Piece> pieces;
  int pieces_a_frame = 1;
  int frames() const { return static_cast<int>(pieces.size()) / pieces_a_frame; }
  std::span<const Piece> frame(int number) const {
    return std::span(pieces).subspan(static_cast<std::size_t>(number) * pieces_a_frame, pieces_a_frame);
  }
};
bool has_pictures();                          // true if the build has drawn any
const Art* drawn_art(std::string_view name);  // what the build has drawn, or nullptr
void forget_arts();                           // to be called after pictures were added

// What the build has drawn, or a stand-in
const Art& art_of(Sprite sprite);
const Art& tiles_of(const std::string& tileset);
const Piece& palette_of(Sprite sprite);
const Piece& pattern_of(Sprite sprite, double frame);

int frame_number(Sprite sprite, double frame);  // whole, and within the sprite's count

}  // namespace draw
