#pragma once
// What draw*.cpp draw with: textures, targets and one long list of quads. draw_device.cpp alone knows
// OpenGL. Everybody else includes draw.h.
//
// Every picture, shape and letter is a quad of the same make, so that all of them go to the graphics
// card together. A batch ends when the target or the blending changes, or when it would read from
// more textures than fit at once.

#include <cstdint>
#include <span>

#include "engine/draw.h"

struct draw::Picture::Texture {
  Texture(int width, int height) : width(width), height(height) {}
  ~Texture();
  Texture(const Texture&) = delete;

  int width, height;
  bool premultiplied = true;  // pages of sprites are not: recolouring looks for exact colours
  std::function<void(Texture&)> fill;  // brings its content when it is first needed; without: empty

  // The device's own
  unsigned name = 0, frame = 0;
  std::uint32_t batch = 0;  // the last one that reads it, and as which of its textures
  std::uint8_t slot = 0;
};

namespace draw::device {

using Texture = Picture::Texture;

// What a quad does besides showing its texture.
enum Way : std::uint8_t {
  textured = 1,
  premultiplied = 2,  // so are the texture's colours
  flat_colour = 4,    // only its shape is taken from the texture
  recoloured = 8,
  glowing = 16,       // adds its light and covers nothing
  round = 32,         // an ellipse
  half = 64,          // the triangle of the corner and the ends of its two edges
};

// A parallelogram in pixels of the target, filled from a rectangle of a texture.
struct Quad {
  float x, y, right_x, right_y;  // a corner and the edges that leave it
  float down_x, down_y;
  float left, top, width, height;  // in the texture
  Colour tint;
  std::uint8_t slot, way;
  std::uint8_t palette_rows, unused;
  // Where its dyes lie in their texture: the colours that are looked for, the column that replaces
  // them, the pattern on the cloth.
  std::uint16_t palette_x, palette_y, column_x, pattern_x, pattern_y;
  std::uint16_t shift_x, shift_y;  // from the texture to the pattern
  std::uint8_t pattern_width, pattern_height;
};
static_assert(sizeof(Quad) == 64);

bool ready();
void open();  // in the window, or without one

// How places become pixels of the target.
struct Transform {
  double scale_x = 1, scale_y = 1, shift_x = 0, shift_y = 0;
};
struct Target {
  Texture* texture = nullptr;
  Transform transform;
};
const Target& target();
Target set_target(Target target);  // returns the one before
void clear(Colour colour);                // also drops what waits to be drawn there

// The next quad: place, texture rectangle and tint are the caller's to fill in, `way` to add to.
// Blending is the pen's. A target cannot be read while it is drawn into: such a quad is not drawn.
Quad& add(Texture* texture, std::uint8_t way = 0);
void flush();

bool loaded(const Texture& texture);
void load(Texture& texture);
void release(Texture& texture);  // its content goes; when it is needed again, `fill` brings it back
void write(Texture& texture, int x, int y, int width, int height, const Colour* pixels);
void copy(Texture& from, int x, int y, int width, int height, Texture& to, int to_x, int to_y);
void read(Texture& texture, Colour* pixels);

// The texture that holds all palettes and patterns.
inline constexpr int dyes_side = 512;
Texture& dyes();

void show(Texture& world, Texture& screen, const Fit& fit, int window_width, int window_height);
void read_shown(Texture& world, Texture& screen, Colour* pixels);

inline Cost counted;  // since the frame began

}  // namespace draw::device
