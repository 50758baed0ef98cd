#pragma once
// What this folder draws with: pages, pictures and one long list of quads. device.cpp alone knows
// OpenGL. Everybody else includes draw.h.
//
// Every sprite, shape and letter is a quad of the same make, so that all of them go to the graphics
// card together. A batch ends when the target or the blending changes.

#include <cstdint>

#include "engine/draw.h"
#include "engine/draw/indexed.h"

// A picture that can be drawn into. Its colours are premultiplied.
struct draw::Picture::Texture {
  Texture(int width, int height) : width(width), height(height) {}
  ~Texture();
  Texture(const Texture&) = delete;

  int width, height;
  unsigned name = 0, frame = 0;  // the device's own: there from the first use on
  std::uint32_t batch = 0;       // the last one that reads it, and as which of its pictures
  std::uint8_t slot = 0;
};

namespace draw::device {

using Texture = Picture::Texture;

bool ready();
void open();  // in the window, or without one
void look_away();

// ---- Pages -------------------------------------------------------------------------------------

// What sprites are drawn from. All pages are layers of one texture, so no quad need wait for another.
// A pixel is one byte, a place in its page's table of colours. These are exact, not premultiplied.
inline constexpr int page_side = 2048;
struct Page {
  std::function<void(Page&)> fill;  // brings its content; of a page without, only read what was written
  int layer = -1;                   // -1: away
};
int load(Page& page);  // its layer, at once
void release(Page& page);
void reserve(int more_pages);
void write(Page& page, int x, int y, const Indexed& part);  // its colours become those of the whole page
std::size_t bytes_of_pages();  // that are reserved, in use or not

// ---- Quads -------------------------------------------------------------------------------------

enum Way : std::uint8_t {
  from_page = 1,
  from_picture = 2,
  flat = 4,  // only its shape is taken from there
  recoloured = 8,
  glowing = 16,  // adds its light and covers nothing
  round = 32,    // an ellipse
  half = 64,     // the triangle of the corner and the ends of its two edges
};

struct Paint {
  Colour tint;
  std::uint8_t layer = 0, way = 0;
  std::uint8_t palette_layer = 0, pattern_layer = 0;
  std::uint16_t palette_x = 0, palette_y = 0, pattern_x = 0, pattern_y = 0;
  std::uint8_t column = 0, palette_rows = 0, pattern_width = 0, pattern_height = 0;
  std::uint16_t shift_x = 0, shift_y = 0;  // from places in the page to places in the pattern
};

// A parallelogram in pixels of the target, filled from a rectangle of its page or picture.
struct Quad {
  float x, y, right_x, right_y, down_x, down_y;  // a corner and the two edges that leave it
  float left, top, width, height;
  Paint paint;
};
static_assert(sizeof(Quad) == 64);

// The next quad, painted; its place is the caller's to fill in. Blending is the pen's.
Quad& add(const Paint& paint);
Quad& add(const Paint& paint, Texture& picture);  // a target is not drawn into itself
void flush();

// ---- Targets -----------------------------------------------------------------------------------

// How places become pixels of the target.
struct Transform {
  double scale_x = 1, scale_y = 1, shift_x = 0, shift_y = 0;
};
struct Target {
  Texture* texture = nullptr;  // nothing: nobody looks, and every call is free
  Transform transform;
};
const Target& target();
Target set_target(Target target);  // returns the one before
void clear(Colour colour);         // also drops what waits to be drawn there

void read(Texture& texture, Pixels& pixels);
void show(Texture& world, Texture& screen, const Fit& fit, int window_width, int window_height);
void read_shown(Texture& world, Texture& screen, Pixels& pixels);

inline Cost counted;  // since the frame began

}  // namespace draw::device
