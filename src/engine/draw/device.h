#pragma once
// The graphics card as this folder uses it: pages, pictures and one long list of quads. Code outside this folder
// includes draw.h.
//
// Every sprite, shape and letter is a quad of the same make, so that all of them go to the graphics card together. Such
// a batch ends when the target or the blending changes.

#include <algorithm>
#include <cstdint>

#include "engine/draw.h"
#include "engine/draw/indexed.h"

// A picture that can be drawn into. Its colours are premultiplied.
struct draw::Picture::Texture {
  Texture(int width, int height) : width(width), height(height) {}
  ~Texture();
  Texture(const Texture&) = delete;

  const int width, height;
  unsigned name = 0, framebuffer = 0;  // OpenGL's numbers for it; 0: not made yet
};

namespace draw::device {

using Texture = Picture::Texture;

inline int possible_side(int length) { return std::clamp(length, 1, longest_side); }  // of a picture

bool ready();
void open();   // in the window, or without one
void close();  // until the next `open` nothing is drawn

// ---- Pages -------------------------------------------------------------------------------------

// An image from which sprites are drawn. All pages are layers of one texture, so that one batch can draw from all of
// them. A pixel is one byte, a place in its page's table of colours, which are not premultiplied.
struct Page {
  Page() = default;
  Page(const Page&) = delete;
  virtual ~Page() = default;
  virtual void write_content() {}  // when it is loaded

  int layer = -1;  // -1: not loaded
};
inline constexpr int page_side = 2048;  // pixels
int load(Page& page);                   // returns its layer
void release(Page& page);
void reserve(int more_pages);
void write(Page& page, int x, int y, const Indexed& part);  // the colours of `part` become those of the whole page
std::size_t bytes_of_pages();  // of all reserved pages, in use or not

// ---- Quads -------------------------------------------------------------------------------------

// How a quad is filled: the bits of `Paint::fill`.
enum Fill : std::uint8_t {
  from_page = 1,
  from_picture = 2,
  flat = 4,  // only the shape is taken from the page or picture
  recoloured = 8,
  glowing = 16,  // adds its light and covers nothing
  round = 32,    // an ellipse
  half = 64,     // the triangle between the quad's first corner and the two beside it
};

struct PagePlace {
  std::uint16_t x = 0, y = 0;
};

// The shaders (programs.cpp) read these fields in groups of four, so their order counts.
//
// A palette is a small picture with a row for each colour. Its first column has the colours to replace, and `column` is
// the one that replaces them. A pattern is a picture that repeats over the cloth.
struct Paint {
  Colour tint;
  std::uint8_t layer = 0;                              // of its page, or the slot of its picture
  std::uint8_t fill = 0;                               // bits of Fill
  std::uint8_t palette_layer = 0, pattern_layer = 0;   // of the pages that hold them
  PagePlace palette, pattern;                          // where they begin in those pages
  std::uint8_t column = 0, palette_rows = 0;           // of the palette
  std::uint8_t pattern_width = 0, pattern_height = 0;  // 0: without a pattern
  PagePlace shift;                                     // from a pixel's place in its page to its place in the pattern
};

// A parallelogram in pixels of the target, filled from a rectangle of its page or picture.
struct Quad {
  float x, y, right_x, right_y, down_x, down_y;  // a corner and the two edges that leave it
  float left, top, width, height;
  Paint paint;
};
static_assert(sizeof(Quad) == 64);

// Adds a quad with the pen's blending. The caller sets its corner, its edges and its rectangle of the page or picture.
Quad& add(const Paint& paint);
Quad& add(const Paint& paint, Texture& picture);  // no effect if the picture is the target itself
void flush();  // draws all quads that were added so far

// ---- Targets -----------------------------------------------------------------------------------

// How places become pixels of the target.
struct Transform {
  double scale_x = 1, scale_y = 1, shift_x = 0, shift_y = 0;
};
struct Target {
  Texture* texture = nullptr;  // nullptr: nothing is drawn
  Transform transform;
};
const Target& target();
Target set_target(Target target);  // returns the previous one
void clear(Colour colour);         // also drops what waits to be drawn there

void read(Texture& texture, Pixels& pixels);
// Shows both pictures in the window, the screen layer over the world, enlarged as `fit` says.
void show(Texture& world, Texture& screen, const Fit& fit, int window_width, int window_height);
void read_shown(Texture& world, Texture& screen, Pixels& pixels);

inline Cost cost_of_frame;  // so far: frame.cpp sets it to 0 when a frame begins

}  // namespace draw::device
