// The batch of quads, the pictures into which it is drawn, and the window.

#include <array>
#include <stdexcept>

#include "engine/draw/opengl.h"
#include "engine/draw/programs.h"
#include "engine/platform.h"

namespace draw::device {
namespace {

constexpr int most_quads = 8192;

// What this file knows of the graphics card. Plain numbers are OpenGL's names of things.
struct Card {
  bool ready = false;  // everything below exists
  bool open = false;   // if false, nothing is drawn

  QuadProgram plain, full;
  ShowProgram show;
  unsigned quad_array = 0, quad_buffer = 0;
  unsigned no_array = 0;  // a list of attributes without any, for `show_both`

  Target target;
  Texture* bound_target = nullptr;  // what OpenGL draws into now

  // The batch: quads that wait to be drawn together, and the pictures that they read
  std::uint32_t batch = 1;  // its number
  Blend blend = Blend::normal;
  std::array<Texture*, most_pictures> pictures;
  int picture_count = 0, quad_count = 0;
  std::vector<Quad> quads;
} card;

// Tells OpenGL where the fields of a Quad lie. The first numbers are the locations in the vertex program.
void describe_quads() {
  glGenVertexArrays(1, &card.no_array);
  glGenVertexArrays(1, &card.quad_array);
  glGenBuffers(1, &card.quad_buffer);
  glBindVertexArray(card.quad_array);
  glBindBuffer(GL_ARRAY_BUFFER, card.quad_buffer);
  const std::size_t paint = offsetof(Quad, paint);
  auto at = [](std::size_t offset) { return reinterpret_cast<const void*>(offset); };
  glVertexAttribPointer(0, 4, GL_FLOAT, GL_FALSE, sizeof(Quad), at(offsetof(Quad, x)));
  glVertexAttribPointer(1, 2, GL_FLOAT, GL_FALSE, sizeof(Quad), at(offsetof(Quad, down_x)));
  glVertexAttribPointer(2, 4, GL_FLOAT, GL_FALSE, sizeof(Quad), at(offsetof(Quad, left)));
  glVertexAttribPointer(3, 4, GL_UNSIGNED_BYTE, GL_TRUE, sizeof(Quad), at(paint + offsetof(Paint, tint)));
  glVertexAttribIPointer(4, 4, GL_UNSIGNED_BYTE, sizeof(Quad), at(paint + offsetof(Paint, layer)));
  glVertexAttribIPointer(5, 4, GL_UNSIGNED_SHORT, sizeof(Quad), at(paint + offsetof(Paint, palette_x)));
  glVertexAttribIPointer(6, 4, GL_UNSIGNED_BYTE, sizeof(Quad), at(paint + offsetof(Paint, column)));
  glVertexAttribIPointer(7, 2, GL_UNSIGNED_SHORT, sizeof(Quad), at(paint + offsetof(Paint, shift_x)));
  for (int i = 0; i < 8; ++i) {
    glEnableVertexAttribArray(i);
    glVertexAttribDivisor(i, 1);
  }
}

// ---- Textures ----------------------------------------------------------------------------------

// The colours of a picture are premultiplied: each channel is stored as its share of the alpha.
void empty_target(Colour colour) {
  const float alpha = colour.a / 255.f, premultiply = alpha / 255.f;
  glClearColor(colour.r * premultiply, colour.g * premultiply, colour.b * premultiply, alpha);
  glClear(GL_COLOR_BUFFER_BIT);
}

void make(Texture& texture) {
  glGenTextures(1, &texture.name);
  bind(GL_TEXTURE_2D, texture.name, spare_unit);
  make_nearest(GL_TEXTURE_2D);
  glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA8, texture.width, texture.height, 0, GL_RGBA, GL_UNSIGNED_BYTE, nullptr);
  glGenFramebuffers(1, &texture.frame);
  glBindFramebuffer(GL_FRAMEBUFFER, texture.frame);
  glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, texture.name, 0);
}

void draw_into(Texture& texture) {
  if (card.bound_target == &texture) return;
  card.bound_target = &texture;
  ++cost_of_frame.target_changes;
  const bool is_new = !texture.frame;
  if (is_new) make(texture);
  else glBindFramebuffer(GL_FRAMEBUFFER, texture.frame);
  glViewport(0, 0, texture.width, texture.height);
  if (is_new) empty_target({0, 0, 0, 0});  // the driver may have left another picture there
}

}  // namespace

// ---- The context -------------------------------------------------------------------------------

bool ready() { return card.ready && card.open; }
bool has_context() { return card.ready; }
void close() { card.open = false; }

void open() {
  card.open = true;
  if (card.ready) return;
  if (!platform::open_context()) throw std::runtime_error("the graphics driver knows neither OpenGL 3.3 nor ES 3.0");
  card.plain = make_plain_program();
  card.show = make_show_program();
  describe_quads();
  open_pages();
  glPixelStorei(GL_UNPACK_ALIGNMENT, 1);  // rows of pixels may have any length
  card.quads.resize(most_quads);
  card.ready = true;
  // Pictures that are freed at the program's end must not call the driver, which is gone by then.
  std::atexit([] { card.ready = false; });
}

// ---- Quads -------------------------------------------------------------------------------------

// Quads that add light are only marked. So they share a batch with the normal ones.
Quad& add(const Paint& paint) {
  const Blend blend = pen.blend == Blend::add ? Blend::normal : pen.blend;
  if (blend != card.blend || card.quad_count == most_quads) {
    flush();
    card.blend = blend;
  }
  ++cost_of_frame.sprites;
  Quad& quad = card.quads[card.quad_count];
  ++card.quad_count;
  quad.paint = paint;
  if (pen.blend == Blend::add) quad.paint.fill |= glowing;
  return quad;
}

Quad& add(const Paint& paint, Texture& picture) {
  static Quad nowhere;
  if (&picture == card.target.texture) return nowhere;  // a picture cannot be drawn into itself
  if (picture.batch != card.batch && card.picture_count == most_pictures) flush();
  Quad& quad = add(paint);
  if (picture.batch != card.batch) {
    picture.batch = card.batch;
    picture.slot = static_cast<std::uint8_t>(card.picture_count);
    card.pictures[card.picture_count] = &picture;
    ++card.picture_count;
  }
  quad.paint.layer = picture.slot;
  quad.paint.fill |= from_picture;
  return quad;
}

// Compiled at its first use: without it the first picture, a loading bar, comes sooner.
static const QuadProgram& full_program() {
  if (!card.full.name) card.full = make_full_program();
  return card.full;
}

static void draw_quads(int from, int to, const QuadProgram& program) {
  if (from == to) return;
  glUseProgram(program.name);
  const Texture& target = *card.target.texture;
  glUniform2f(program.target_size, static_cast<float>(target.width), static_cast<float>(target.height));
  glBufferData(GL_ARRAY_BUFFER, (to - from) * sizeof(Quad), &card.quads[from], GL_STREAM_DRAW);
  glDrawArraysInstanced(GL_TRIANGLE_STRIP, 0, 4, to - from);
  ++cost_of_frame.draw_calls;
}

// Neighbouring quads of the batch that the plain program can draw. There may be none.
struct PlainRun {
  int from, to;
  double area = 0;  // pixels
};
static PlainRun plain_run_from(int from) {
  PlainRun run{from, from};
  for (; run.to < card.quad_count; ++run.to) {
    const Quad& quad = card.quads[run.to];
    if (quad.paint.fill & (recoloured | from_picture)) break;
    run.area += std::abs(quad.right_x * quad.down_y - quad.right_y * quad.down_x);
  }
  return run;
}

// Draws runs of plain quads with the plain program if they cover much, and the rest with the full one:
//
//   quads     a recoloured player, plain sparks, a picture | a plain background | two plain letters
//   program   full                                         | plain              | plain, as nothing else follows
static void draw_batch() {
  constexpr double much = 200'000;  // pixels
  int drawn = 0;                    // quads
  const auto draw_others_until = [&](int to) {
    if (drawn < to) draw_quads(drawn, to, full_program());
    drawn = to;
  };
  for (int from = 0; from < card.quad_count;) {
    const PlainRun run = plain_run_from(from);
    const bool is_all_that_is_left = run.from == drawn && run.to == card.quad_count;
    if (run.area > much || is_all_that_is_left) {
      draw_others_until(run.from);
      draw_quads(run.from, run.to, card.plain);
      drawn = run.to;
    }
    from = run.to + 1;  // behind the quad that has ended the run
  }
  draw_others_until(card.quad_count);
}

static void drop_batch() {
  card.quad_count = card.picture_count = 0;
  ++card.batch;
}

// Binds all that the batch reads, and the picture into which it is drawn.
static void bind_batch() {
  for (int i = 0; i < card.picture_count; ++i) {
    Texture& picture = *card.pictures[i];
    const bool is_made = picture.name;
    if (!is_made) draw_into(picture);  // makes it, empty
    bind(GL_TEXTURE_2D, picture.name, i);
  }
  bind_pages();
  glBindVertexArray(card.quad_array);
  glBindBuffer(GL_ARRAY_BUFFER, card.quad_buffer);
  draw_into(*card.target.texture);
}

void flush() {
  if (card.quad_count > 0) {
    bind_batch();
    glEnable(GL_BLEND);
    glBlendFunc(card.blend == Blend::subtract ? GL_ZERO : GL_ONE,
                card.blend == Blend::replace ? GL_ZERO : GL_ONE_MINUS_SRC_ALPHA);
    draw_batch();
  }
  drop_batch();
}

// ---- Targets -----------------------------------------------------------------------------------

const Target& target() { return card.target; }

void bind_other_frame(unsigned frame) {
  card.bound_target = nullptr;
  glBindFramebuffer(GL_FRAMEBUFFER, frame);
}

Target set_target(Target target) {
  if (!ready()) target.texture = nullptr;
  if (card.target.texture != target.texture) flush();
  return std::exchange(card.target, target);
}

void clear(Colour colour) {
  if (!card.target.texture) return;
  drop_batch();
  draw_into(*card.target.texture);
  empty_target(colour);
}

void read(Texture& texture, Pixels& pixels) {
  flush();
  draw_into(texture);
  glReadPixels(0, 0, texture.width, texture.height, GL_RGBA, GL_UNSIGNED_BYTE, pixels.rows.data());
}

constexpr float rows_from_above = 1, rows_from_below = -1;  // OpenGL counts those of the window from below

// Draws the screen layer over the world, both stretched over OpenGL's viewport.
static void show_both(Texture& world, Texture& screen, bool smooth, float flip_y) {
  int unit = 0;
  for (Texture* texture : {&world, &screen}) {
    bind(GL_TEXTURE_2D, texture->name, unit);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, smooth ? GL_LINEAR : GL_NEAREST);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, smooth ? GL_LINEAR : GL_NEAREST);
    ++unit;
  }
  glDisable(GL_BLEND);
  glUseProgram(card.show.name);
  glUniform1f(card.show.flip_y, flip_y);
  glBindVertexArray(card.no_array);
  glDrawArrays(GL_TRIANGLE_STRIP, 0, 4);
}

void show(Texture& world, Texture& screen, const Fit& fit, int window_width, int window_height) {
  flush();
  constexpr unsigned window = 0;
  bind_other_frame(window);
  glViewport(0, 0, window_width, window_height);
  empty_target(black);
  // In the middle of the window, on whole pixels. OpenGL counts rows from below. If the picture is larger than the
  // window, it begins below 0, and `>> 1` rounds down there, too.
  const int width = static_cast<int>(std::lround(world.width * fit.scale_x));
  const int height = static_cast<int>(std::lround(world.height * fit.scale_y));
  glViewport((window_width - width) >> 1, (window_height - height + 1) >> 1, width, height);
  show_both(world, screen, fit.smooth, rows_from_below);
}

void read_shown(Texture& world, Texture& screen, Pixels& pixels) {
  flush();
  Texture both(world.width, world.height);
  draw_into(both);
  show_both(world, screen, false, rows_from_above);
  read(both, pixels);
}

}  // namespace draw::device

draw::Picture::Texture::~Texture() {
  using draw::device::card;
  if (!name || !card.ready) return;
  if (card.target.texture == this) {
    draw::device::drop_batch();
    card.target.texture = nullptr;
  }
  if (batch == card.batch) draw::device::flush();
  if (card.bound_target == this) card.bound_target = nullptr;
  glDeleteTextures(1, &name);
  glDeleteFramebuffers(1, &frame);
}
