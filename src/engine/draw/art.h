#pragma once
// Finds the pictures of sprites, and puts them onto the target. Code outside this folder includes draw.h.
//
// A sprite that the build has not drawn shows a stand-in: a box with its name.

#include <deque>
#include <span>

#include "engine/draw/device.h"

namespace draw {

// ---- Pictures in pages -------------------------------------------------------------------------

// A rectangle of a page and its place in the frame, which may be larger: frames are trimmed.
struct Piece {
  device::Page* page = nullptr;
  std::int16_t left = 0, top = 0, width = 0, height = 0;
  std::int16_t x = 0, y = 0;
  std::int16_t zoom = 1;  // drawn so many times larger: large stand-ins are stored small
};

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
const Art& art_of(Sprite sprite);             // what the build has drawn, or a stand-in
void forget_arts();                           // to be called after pictures were added
const Art& tiles_of(const std::string& tileset);
const Piece& palette_of(Sprite sprite);
const Piece& pattern_of(Sprite sprite, double frame);

int frame_number(Sprite sprite, double frame);  // whole, and within the sprite's count

Piece put_in_page(const Pixels& image);  // for images made at run time, which have pages of their own

Pixels read_png(const std::string& file);  // throws a std::runtime_error

// ---- Stand-ins ---------------------------------------------------------------------------------

inline constexpr Colour ink{44, 38, 60};                                   // of their lines and letters
inline constexpr Colour cloth{252, 242, 214}, cloth_shade{226, 204, 160};  // behind letters, and under a pattern
void fill(Pixels& image, Box box, Colour colour);
Pixels label(std::string_view text, int width, int height);  // in lines; whatever does not fit is left out
Piece number_plate(int number);
Art stand_in(Sprite sprite);
Art stand_in_tiles();  // in the order of a level's tileset
Art stand_in_palette(Sprite sprite);
Art stand_in_pattern(Sprite sprite);

// ---- Putting pieces on the target --------------------------------------------------------------

struct Area {
  double left, top, right, bottom;
};

// Turns places in a frame into pixels of the target.
struct Matrix {
  double x, y;
  double right_x, right_y, down_x, down_y;
};

// The point (pivot) of the frame lands at (x, y) of the room or picture, the rest turned and scaled round it.
Matrix matrix_of(double x, double y, double pivot_x, double pivot_y, const Look& look);

device::Paint paint_of(const Look& look);
void put(const Piece& piece, const Matrix& matrix, const device::Paint& paint);
// Puts only what lies in this part of the frame.
void put(const Piece& piece, const Area& part, const Matrix& matrix, const device::Paint& paint);

inline bool can_draw() { return device::target().texture; }

}  // namespace draw
