// The graphics card: its context, the pictures into which is drawn, and the window.

#include <stdexcept>

#include "engine/draw/opengl.h"
#include "engine/draw/programs.h"
#include "engine/platform.h"

namespace draw::device {

static struct {
  bool has_context = false;  // from the first `open` to the end of the program
  bool open = false;         // if false, nothing is drawn
  ShowProgram show;
  unsigned no_array = 0;  // OpenGL's number for a list of attributes without any, for `show_both`
  Target target;
  Texture* drawn_into = nullptr;  // the one whose framebuffer is bound; nullptr: none
} card;

// ---- The context -------------------------------------------------------------------------------

bool ready() { return card.has_context && card.open; }
bool has_context() { return card.has_context; }
void close() { card.open = false; }

void open() {
  card.open = true;
  if (card.has_context) return;
  if (!platform::open_context()) throw std::runtime_error("the graphics driver knows neither OpenGL 3.3 nor ES 3.0");
  open_batch();
  open_pages();
  card.show = make_show_program();
  glGenVertexArrays(1, &card.no_array);
  glPixelStorei(GL_UNPACK_ALIGNMENT, 1);  // rows of pixels may have any length
  card.has_context = true;
  // Pictures that are freed at the program's end must not call the driver, which is gone by then.
  std::atexit([] { card.has_context = false; });
}

// ---- Pictures to draw into ---------------------------------------------------------------------

// The colours of a picture are premultiplied: each channel is stored as its share of the alpha.
static void empty_target(Colour colour) {
  const float alpha = colour.a / 255.f, premultiply = alpha / 255.f;
  glClearColor(colour.r * premultiply, colour.g * premultiply, colour.b * premultiply, alpha);
  glClear(GL_COLOR_BUFFER_BIT);
}

static void make(Texture& texture) {
  glGenTextures(1, &texture.name);
  bind(GL_TEXTURE_2D, texture.name, spare_unit);
  make_nearest(GL_TEXTURE_2D);
  glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA8, texture.width, texture.height, 0, GL_RGBA, GL_UNSIGNED_BYTE, nullptr);
  glGenFramebuffers(1, &texture.framebuffer);
  glBindFramebuffer(GL_FRAMEBUFFER, texture.framebuffer);
  glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, texture.name, 0);
}

void draw_into(Texture& texture) {
  if (card.drawn_into == &texture) return;
  card.drawn_into = &texture;
  ++cost_of_frame.target_changes;
  const bool is_new = !texture.framebuffer;
  if (is_new) make(texture);
  else glBindFramebuffer(GL_FRAMEBUFFER, texture.framebuffer);
  glViewport(0, 0, texture.width, texture.height);
  if (is_new) empty_target({0, 0, 0, 0});  // the driver may have left another picture there
}

void bind_other_framebuffer(unsigned framebuffer) {
  card.drawn_into = nullptr;
  glBindFramebuffer(GL_FRAMEBUFFER, framebuffer);
}

const Target& target() { return card.target; }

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

// ---- The window --------------------------------------------------------------------------------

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
  bind_other_framebuffer(window);
  glViewport(0, 0, window_width, window_height);
  empty_target(black);
  const int width = static_cast<int>(std::lround(world.width * fit.scale_x));
  const int height = static_cast<int>(std::lround(world.height * fit.scale_y));
  const int left = (window_width - width) >> 1;  // rounds down also below 0, for a picture larger than the window
  const int bottom = (window_height - height + 1) >> 1;  // an odd row stays at the bottom, from where OpenGL counts
  glViewport(left, bottom, width, height);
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
  using namespace device;
  if (!card.has_context) return;
  if (card.target.texture == this) {
    drop_batch();
    card.target.texture = nullptr;
  }
  if (batch_reads(*this)) flush();  // it may wait in the batch even if nothing was ever drawn into it
  if (card.drawn_into == this) card.drawn_into = nullptr;
  glDeleteTextures(1, &name);
  glDeleteFramebuffers(1, &framebuffer);
}
