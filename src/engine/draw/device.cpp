#include "engine/draw/device.h"

#include <epoxy/gl.h>

#include <array>
#include <stdexcept>

#include "engine/platform.h"

namespace draw::device {
namespace {

constexpr int most_quads = 8192;
constexpr int most_pictures = 4;  // that one batch can read
constexpr int pages_unit = most_pictures, colours_unit = most_pictures + 1, spare_unit = most_pictures + 2;
constexpr int most_pages = 256;  // a quad names its page in one byte

// Two programs draw quads. The plain one knows pages and shapes only, and is several times faster on
// a computer that draws without a graphics card.
struct Program {
  unsigned name = 0;
  int target_size = -1;
};

struct Device {
  bool ready = false;
  bool open = false;  // if false, nothing is drawn
  Program plain, full;
  unsigned show_program = 0;
  int up = -1;  // place of `show_program`'s variable of this name
  unsigned quad_array = 0, quad_buffer = 0, no_array = 0;
  unsigned scratch_frame = 0;

  unsigned pages = 0, colours = 0;  // the colours of a page are one row
  std::vector<Page*> layers;  // the page in each layer; nullptr: free
  int side = 0;  // of a layer, in pixels

  Target target;
  Texture* bound_target = nullptr;  // what OpenGL draws into now

  std::uint32_t batch = 1;
  Blend blend = Blend::normal;
  std::array<Texture*, most_pictures> pictures;
  int picture_count = 0, quad_count = 0;
  std::vector<Quad> quads;
} gl;

// ---- Programs ----------------------------------------------------------------------------------

// The bits of `Way` under names for both programs
std::string names_of_ways() {
  std::string names;
  for (auto [name, bit] : {std::pair("FROM_PAGE", from_page), {"FROM_PICTURE", from_picture}, {"FLAT", device::flat},
                           {"RECOLOURED", recoloured}, {"GLOWING", glowing}, {"ROUND", device::round}, {"HALF", half}})
    names += "#define " + std::string(name) + " " + std::to_string(bit) + "u\n";
  return names;
}

// The inputs are the fields of a Quad and its Paint, in their order.
const char* const quad_vertex = R"(
layout(location = 0) in vec4 corner;  // and the edge to the right
layout(location = 1) in vec2 down;
layout(location = 2) in vec4 source;
layout(location = 3) in vec4 tint_in;
layout(location = 4) in uvec4 ways_in;   // layer, way, palette's layer, pattern's layer
layout(location = 5) in uvec4 dyes_in;   // places of the palette and of the pattern
layout(location = 6) in uvec4 sizes_in;  // column and rows of the palette, width and height of the pattern
layout(location = 7) in uvec2 shift_in;  // from the page to the pattern
uniform vec2 target_size;
out vec2 at, across;
flat out vec4 tint;
flat out ivec4 edges;
flat out uvec4 ways, dyes, sizes;
flat out uvec2 shift;
void main() {
  across = vec2(gl_VertexID & 1, gl_VertexID >> 1);
  if ((ways_in.y & HALF) != 0u && gl_VertexID == 3) across = vec2(0, 1);
  at = source.xy + across * source.zw;
  edges = ivec4(floor(source.xy), ceil(source.xy + source.zw) - 1.0);
  tint = vec4(tint_in.rgb * tint_in.a, tint_in.a);
  ways = ways_in;
  dyes = dyes_in;
  sizes = sizes_in;
  shift = shift_in;
  vec2 place = corner.xy + across.x * corner.zw + across.y * down;
  gl_Position = vec4(place / target_size * 2.0 - 1.0, 0, 1);
})";

// A quad without a texture is white. The nearest pixel is read, never one beyond the edge.
const char* const quad_fragment = R"(
uniform sampler2DArray pages;
uniform highp sampler2D colours;
in vec2 at, across;
flat in vec4 tint;
flat in ivec4 edges;
flat in uvec4 ways, dyes, sizes;
flat in uvec2 shift;
out vec4 colour;

vec4 page_pixel(ivec3 place) {
  return texelFetch(colours, ivec2(texelFetch(pages, place, 0).r * 255.0 + 0.5, place.z), 0);
}

#ifdef FULL
uniform sampler2D picture0, picture1, picture2, picture3;
vec4 picture_pixel(ivec2 place) {
  if (ways.x == 0u) return texelFetch(picture0, place, 0);
  if (ways.x == 1u) return texelFetch(picture1, place, 0);
  if (ways.x == 2u) return texelFetch(picture2, place, 0);
  return texelFetch(picture3, place, 0);
}

// Finds the pixel's colour in the palette's first column, and returns that of the same row in the wanted column. In the
// rows of cloth, a pattern replaces it.
vec4 recoloured(vec4 pixel, ivec2 place) {
  int column = int(sizes.x), rows = int(sizes.y);
  ivec2 pattern_size = ivec2(sizes.zw);
  for (int row = 0; row < rows; ++row) {
    ivec3 looked_for = ivec3(dyes.x, int(dyes.y) + row, ways.z);
    vec4 source = page_pixel(looked_for);
    if (source.a == 0.0 || source.rgb != pixel.rgb) continue;
    vec4 dyed = page_pixel(looked_for + ivec3(column, 0, 0));
    bool is_cloth = row == 1 || row == 2;
    if (pattern_size.x != 0 && is_cloth) {
      ivec2 on_cloth = (place + ivec2(shift)) % pattern_size;
      vec4 cloth = page_pixel(ivec3(ivec2(dyes.zw) + on_cloth, ways.w));
      if (cloth.a != 0.0) dyed = cloth;
    }
    return vec4(dyed.rgb, pixel.a);
  }
  return pixel;
}
#endif

void main() {
  uint way = ways.y;
  ivec2 place = clamp(ivec2(floor(at)), edges.xy, edges.zw);
  vec4 pixel = vec4(1);
  if ((way & FROM_PAGE) != 0u) pixel = page_pixel(ivec3(place, ways.x));
#ifdef FULL
  if ((way & RECOLOURED) != 0u) pixel = recoloured(pixel, place);
#endif
  pixel.rgb *= pixel.a;
#ifdef FULL
  if ((way & FROM_PICTURE) != 0u) pixel = picture_pixel(place);
#endif
  if ((way & FLAT) != 0u) pixel = vec4(pixel.a);
  if ((way & ROUND) != 0u && length(across - 0.5) > 0.5) discard;
  colour = pixel * tint;
  if ((way & GLOWING) != 0u) colour.a = 0.0;
})";

const char* const show_vertex = R"(
uniform float up;
out vec2 at;
void main() {
  at = vec2(gl_VertexID & 1, gl_VertexID >> 1);
  gl_Position = vec4((at * 2.0 - 1.0) * vec2(1, up), 0, 1);
})";
const char* const show_fragment = R"(
uniform sampler2D picture0, picture1;
in vec2 at;
out vec4 colour;
void main() {
  vec4 over = texture(picture1, at);
  colour = vec4(texture(picture0, at).rgb * (1.0 - over.a) + over.rgb, 1);
})";

unsigned program(const std::string& vertex, const std::string& fragment) {
  const std::string version =
      epoxy_is_desktop_gl()
          ? "#version 330 core\n"
          : "#version 300 es\nprecision highp float; precision highp int; precision highp sampler2DArray;\n";
  const std::string head = version + names_of_ways();
  const unsigned program = glCreateProgram();
  auto compile = [&](unsigned kind, const std::string& source) {
    const unsigned shader = glCreateShader(kind);
    const std::string whole = head + source;
    const char* text = whole.c_str();
    glShaderSource(shader, 1, &text, nullptr);
    glCompileShader(shader);
    int good = 0;
    glGetShaderiv(shader, GL_COMPILE_STATUS, &good);
    if (!good) {
      char log[2000] = "";
      glGetShaderInfoLog(shader, sizeof log, nullptr, log);
      throw std::runtime_error(std::string("the graphics driver refuses a program: ") + log);
    }
    glAttachShader(program, shader);
    glDeleteShader(shader);
  };
  compile(GL_VERTEX_SHADER, vertex);
  compile(GL_FRAGMENT_SHADER, fragment);
  glLinkProgram(program);
  glUseProgram(program);
  glUniform1i(glGetUniformLocation(program, "pages"), pages_unit);
  glUniform1i(glGetUniformLocation(program, "colours"), colours_unit);
  for (int i = 0; i < most_pictures; ++i)
    glUniform1i(glGetUniformLocation(program, ("picture" + std::to_string(i)).c_str()), i);
  return program;
}

Program quad_program(const std::string& kind) {
  const unsigned name = program(quad_vertex, kind + quad_fragment);
  return {name, glGetUniformLocation(name, "target_size")};
}

void describe_quads() {
  glGenVertexArrays(1, &gl.no_array);
  glGenVertexArrays(1, &gl.quad_array);
  glGenBuffers(1, &gl.quad_buffer);
  glBindVertexArray(gl.quad_array);
  glBindBuffer(GL_ARRAY_BUFFER, gl.quad_buffer);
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

void bind(unsigned kind, unsigned texture, int unit) {
  glActiveTexture(GL_TEXTURE0 + unit);
  glBindTexture(kind, texture);
}

void make_nearest(unsigned kind) {
  glTexParameteri(kind, GL_TEXTURE_MIN_FILTER, GL_NEAREST);
  glTexParameteri(kind, GL_TEXTURE_MAG_FILTER, GL_NEAREST);
  glTexParameteri(kind, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
  glTexParameteri(kind, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
}

void empty_target(Colour colour) {
  const float alpha = colour.a / 255.f, share = alpha / 255.f;
  glClearColor(colour.r * share, colour.g * share, colour.b * share, alpha);
  glClear(GL_COLOR_BUFFER_BIT);
}

void draw_into(Texture& texture) {
  if (gl.bound_target == &texture) return;
  gl.bound_target = &texture;
  ++counted.target_changes;
  if (texture.frame) {
    glBindFramebuffer(GL_FRAMEBUFFER, texture.frame);
    glViewport(0, 0, texture.width, texture.height);
    return;
  }
  glGenTextures(1, &texture.name);
  bind(GL_TEXTURE_2D, texture.name, spare_unit);
  make_nearest(GL_TEXTURE_2D);
  glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA8, texture.width, texture.height, 0, GL_RGBA, GL_UNSIGNED_BYTE, nullptr);
  glGenFramebuffers(1, &texture.frame);
  glBindFramebuffer(GL_FRAMEBUFFER, texture.frame);
  glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, texture.name, 0);
  glViewport(0, 0, texture.width, texture.height);
  empty_target({0, 0, 0, 0});  // the driver may have left another picture there
}

void read_from_layer(unsigned pages, int layer) {
  gl.bound_target = nullptr;
  glBindFramebuffer(GL_FRAMEBUFFER, gl.scratch_frame);
  glFramebufferTextureLayer(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, pages, 0, layer);
}

void make_room_for_colours() {
  glGenTextures(1, &gl.colours);
  bind(GL_TEXTURE_2D, gl.colours, colours_unit);
  make_nearest(GL_TEXTURE_2D);
  glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA8, most_colours, most_pages, 0, GL_RGBA, GL_UNSIGNED_BYTE, nullptr);
}

void make_room_for_pages(int more, int side = page_side) {
  const int before = static_cast<int>(gl.layers.size());
  const unsigned old = gl.pages;
  glGenTextures(1, &gl.pages);
  bind(GL_TEXTURE_2D_ARRAY, gl.pages, pages_unit);
  make_nearest(GL_TEXTURE_2D_ARRAY);
  glTexImage3D(GL_TEXTURE_2D_ARRAY, 0, GL_R8, side, side, before + more, 0, GL_RED, GL_UNSIGNED_BYTE, nullptr);
  for (int layer = 0; layer < before; ++layer) {
    read_from_layer(old, layer);
    glCopyTexSubImage3D(GL_TEXTURE_2D_ARRAY, 0, 0, 0, layer, 0, 0, gl.side, gl.side);
  }
  gl.side = side;
  glDeleteTextures(1, &old);
  gl.layers.resize(before + more);
}

}  // namespace

// ---- The context -------------------------------------------------------------------------------

bool ready() { return gl.ready && gl.open; }
void close() { gl.open = false; }

void open() {
  gl.open = true;
  if (gl.ready) return;
  if (!platform::open_context()) throw std::runtime_error("the graphics driver knows neither OpenGL 3.3 nor ES 3.0");
  gl.plain = quad_program("");
  gl.show_program = program(show_vertex, show_fragment);
  gl.up = glGetUniformLocation(gl.show_program, "up");
  describe_quads();
  make_room_for_colours();
  glPixelStorei(GL_UNPACK_ALIGNMENT, 1);  // rows of pixels may have any length
  glGenFramebuffers(1, &gl.scratch_frame);
  gl.quads.resize(most_quads);
  gl.ready = true;
  // Pictures that are freed at the program's end must not call the driver, which is gone by then.
  std::atexit([] { gl.ready = false; });
}

// ---- Pages -------------------------------------------------------------------------------------

int load(Page& page) {
  if (page.layer >= 0) return page.layer;
  auto free = std::find(gl.layers.begin(), gl.layers.end(), nullptr);
  page.layer = static_cast<int>(free - gl.layers.begin());
  constexpr int small_side = 512;  // of the first page, so that the first picture comes sooner
  if (gl.layers.empty()) make_room_for_pages(1, small_side);
  else if (free == gl.layers.end()) make_room_for_pages(4);
  gl.layers[page.layer] = &page;
  if (page.fill) page.fill(page);
  return page.layer;
}

void reserve(int more_pages) {
  const auto free = static_cast<int>(std::ranges::count(gl.layers, nullptr));
  if (more_pages > free) make_room_for_pages(more_pages - free);
}

void release(Page& page) {
  if (page.layer < 0 || !gl.ready) return;
  flush();
  gl.layers[page.layer] = nullptr;
  page.layer = -1;
}

void write(Page& page, int x, int y, const Indexed& part) {
  const int layer = load(page);
  const bool fits = x + part.width <= gl.side && y + part.height <= gl.side;
  if (!fits) make_room_for_pages(0);  // enlarges the first page
  bind(GL_TEXTURE_2D_ARRAY, gl.pages, pages_unit);
  glTexSubImage3D(GL_TEXTURE_2D_ARRAY, 0, x, y, layer, part.width, part.height, 1, GL_RED, GL_UNSIGNED_BYTE,
                  part.rows.data());
  bind(GL_TEXTURE_2D, gl.colours, colours_unit);
  glTexSubImage2D(GL_TEXTURE_2D, 0, 0, layer, static_cast<int>(part.colours.size()), 1, GL_RGBA, GL_UNSIGNED_BYTE,
                  part.colours.data());
}

std::size_t bytes_of_pages() { return gl.layers.size() * gl.side * gl.side; }

// ---- Quads -------------------------------------------------------------------------------------

Quad& add(const Paint& paint) {
  const Blend blend = pen.blend == Blend::add ? Blend::normal : pen.blend;
  if (blend != gl.blend || gl.quad_count == most_quads) {
    flush();
    gl.blend = blend;
  }
  ++counted.sprites;
  Quad& quad = gl.quads[gl.quad_count++];
  quad.paint = paint;
  if (pen.blend == Blend::add) quad.paint.way |= glowing;
  return quad;
}

Quad& add(const Paint& paint, Texture& picture) {
  static Quad nowhere;
  if (&picture == gl.target.texture) return nowhere;
  if (picture.batch != gl.batch && gl.picture_count == most_pictures) flush();
  Quad& quad = add(paint);
  if (picture.batch != gl.batch) {
    picture.batch = gl.batch;
    picture.slot = static_cast<std::uint8_t>(gl.picture_count);
    gl.pictures[gl.picture_count++] = &picture;
  }
  quad.paint.layer = picture.slot;
  quad.paint.way |= from_picture;
  return quad;
}

// Compiled at its first use: without it the first picture, a loading bar, comes sooner.
static const Program& full_program() {
  if (!gl.full.name) gl.full = quad_program("#define FULL\n");
  return gl.full;
}

static void draw_quads(int from, int to, const Program& program) {
  if (from == to) return;
  glUseProgram(program.name);
  const Texture& target = *gl.target.texture;
  glUniform2f(program.target_size, static_cast<float>(target.width), static_cast<float>(target.height));
  glBufferData(GL_ARRAY_BUFFER, (to - from) * sizeof(Quad), &gl.quads[from], GL_STREAM_DRAW);
  glDrawArraysInstanced(GL_TRIANGLE_STRIP, 0, 4, to - from);
  ++counted.draw_calls;
}

// Draws runs of plain quads with the plain program if they cover much, and the rest with the full one.
static void draw_batch() {
  constexpr double much = 200'000;  // pixels
  int undrawn_from = 0;
  int plain_from = 0;  // where the present run of plain quads begins
  double plain_area = 0;
  for (int i = 0; i <= gl.quad_count; ++i) {
    const bool at_end = i == gl.quad_count;
    if (!at_end && !(gl.quads[i].paint.way & (recoloured | from_picture))) {
      const Quad& quad = gl.quads[i];
      plain_area += std::abs(quad.right_x * quad.down_y - quad.right_y * quad.down_x);
      continue;
    }
    const bool all_the_rest_is_plain = at_end && plain_from == undrawn_from;
    if (plain_area > much || all_the_rest_is_plain) {
      if (undrawn_from < plain_from) draw_quads(undrawn_from, plain_from, full_program());
      draw_quads(plain_from, i, gl.plain);
      undrawn_from = i;
    }
    plain_from = i + 1;
    plain_area = 0;
  }
  if (undrawn_from < gl.quad_count) draw_quads(undrawn_from, gl.quad_count, full_program());
}

void flush() {
  if (gl.quad_count) {
    for (int i = 0; i < gl.picture_count; ++i) {
      if (!gl.pictures[i]->name) draw_into(*gl.pictures[i]);
      bind(GL_TEXTURE_2D, gl.pictures[i]->name, i);
    }
    draw_into(*gl.target.texture);
    bind(GL_TEXTURE_2D_ARRAY, gl.pages, pages_unit);
    glEnable(GL_BLEND);
    glBlendFunc(gl.blend == Blend::subtract ? GL_ZERO : GL_ONE,
                gl.blend == Blend::replace ? GL_ZERO : GL_ONE_MINUS_SRC_ALPHA);
    glBindVertexArray(gl.quad_array);
    glBindBuffer(GL_ARRAY_BUFFER, gl.quad_buffer);
    draw_batch();
  }
  gl.quad_count = gl.picture_count = 0;
  ++gl.batch;
}

// ---- Targets -----------------------------------------------------------------------------------

const Target& target() { return gl.target; }

Target set_target(Target target) {
  if (!ready()) target.texture = nullptr;
  if (gl.target.texture != target.texture) flush();
  return std::exchange(gl.target, target);
}

void clear(Colour colour) {
  if (!gl.target.texture) return;
  gl.quad_count = 0;
  flush();
  draw_into(*gl.target.texture);
  empty_target(colour);
}

void read(Texture& texture, Pixels& pixels) {
  flush();
  draw_into(texture);
  glReadPixels(0, 0, texture.width, texture.height, GL_RGBA, GL_UNSIGNED_BYTE, pixels.rows.data());
}

// Draws the screen layer over the world, both stretched over OpenGL's viewport.
static void show_both(Texture& world, Texture& screen, bool smooth, float up) {
  int unit = 0;
  for (Texture* texture : {&world, &screen}) {
    bind(GL_TEXTURE_2D, texture->name, unit++);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, smooth ? GL_LINEAR : GL_NEAREST);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, smooth ? GL_LINEAR : GL_NEAREST);
  }
  glDisable(GL_BLEND);
  glUseProgram(gl.show_program);
  glUniform1f(gl.up, up);
  glBindVertexArray(gl.no_array);
  glDrawArrays(GL_TRIANGLE_STRIP, 0, 4);
}

void show(Texture& world, Texture& screen, const Fit& fit, int window_width, int window_height) {
  flush();
  gl.bound_target = nullptr;
  glBindFramebuffer(GL_FRAMEBUFFER, 0);
  glViewport(0, 0, window_width, window_height);
  empty_target(black);
  // In the middle of the window, on whole pixels. OpenGL counts rows from below.
  const int width = static_cast<int>(std::lround(world.width * fit.scale_x));
  const int height = static_cast<int>(std::lround(world.height * fit.scale_y));
  glViewport((window_width - width) >> 1, (window_height - height + 1) >> 1, width, height);
  show_both(world, screen, fit.smooth, -1);
}

void read_shown(Texture& world, Texture& screen, Pixels& pixels) {
  flush();
  Texture both(world.width, world.height);
  draw_into(both);
  show_both(world, screen, false, 1);
  read(both, pixels);
}

}  // namespace draw::device

draw::Picture::Texture::~Texture() {
  using draw::device::gl;
  if (!name || !gl.ready) return;
  if (gl.target.texture == this) {
    gl.quad_count = 0;
    gl.target.texture = nullptr;
  }
  if (batch == gl.batch) draw::device::flush();
  if (gl.bound_target == this) gl.bound_target = nullptr;
  glDeleteTextures(1, &name);
  glDeleteFramebuffers(1, &frame);
}
