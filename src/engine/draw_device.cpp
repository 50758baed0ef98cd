/*
 * Collects quads and draws them with OpenGL in batches, one instanced call for each. add() puts a
 * quad in the batch and gives its texture a slot; flush() binds the textures, draws the quads into
 * the target and begins a new batch. A new target, another blend, a full batch or a wish to read
 * pixels forces a flush. Textures get their storage when they are first bound or drawn into, which
 * needs open() before. At the end, show() lays the screen layer over the world in the window.
 */
#include "engine/draw_device.h"

#include <epoxy/gl.h>

#include <array>
#include <stdexcept>

#include "engine/platform.h"

namespace draw::device {
namespace {

// Units 0 to 11 take the textures of a batch, 12 the dyes and 13 whatever is being made or
// written: 14 in all, within the 16 that OpenGL ES 3.0 grants a fragment program.
constexpr int most_quads = 8192, most_textures = 12;

struct Device {
  bool ready = false;
  unsigned quad_program = 0, show_program = 0;
  int target_size = -1, show_scale = -1;
  unsigned quad_array = 0, quad_buffer = 0, no_array = 0;
  // Textures are attached to this one in passing, to be cleared or copied from without a frame of
  // their own.
  unsigned scratch_frame = 0;

  Target target;
  // Set to nullptr when another frame is bound behind its back, so that draw_into binds again.
  Texture* bound_target = nullptr;  // what OpenGL draws into now

  // A texture's slot counts only while the texture bears this number.
  std::uint32_t batch = 1;
  Blend blend = Blend::normal;
  std::array<Texture*, most_textures> textures;
  int texture_count = 0, quad_count = 0;
  std::vector<Quad> quads;
} gl;

// ---- Programs ----------------------------------------------------------------------------------

const char* const quad_vertex = R"(
layout(location = 0) in vec4 corner;  // and the edge to the right
layout(location = 1) in vec2 down;
layout(location = 2) in vec4 source;
layout(location = 3) in vec4 tint_in;
layout(location = 4) in uvec4 ways_in;
layout(location = 5) in uvec4 palette_in;
layout(location = 6) in uvec3 pattern_in;
layout(location = 7) in uvec2 pattern_size_in;
uniform vec2 target_size;
out vec2 at, across;
flat out vec4 tint;
flat out ivec4 edges;
flat out uvec4 ways, palette;
flat out uvec3 pattern;
flat out uvec2 pattern_size;
void main() {
  across = vec2(gl_VertexID & 1, gl_VertexID >> 1);
  if ((ways_in.y & 64u) != 0u && gl_VertexID == 3) across = vec2(0, 1);
  at = source.xy + across * source.zw;
  edges = ivec4(floor(source.xy), ceil(source.xy + source.zw) - 1.0);
  tint = vec4(tint_in.rgb * tint_in.a, tint_in.a);
  ways = ways_in;
  palette = palette_in;
  pattern = pattern_in;
  pattern_size = pattern_size_in;
  vec2 place = corner.xy + across.x * corner.zw + across.y * down;
  gl_Position = vec4(place / target_size * 2.0 - 1.0, 0, 1);
})";

// `texel` is written for the number of textures, since they can only be told apart by constants.
const char* const quad_fragment = R"(
uniform sampler2D dyes;
in vec2 at, across;
flat in vec4 tint;
flat in ivec4 edges;
flat in uvec4 ways, palette;
flat in uvec3 pattern;
flat in uvec2 pattern_size;
out vec4 colour;

vec4 recoloured(vec4 pixel, ivec2 place) {
  ivec2 looked_for = ivec2(palette.xy);
  for (int row = 0; row < int(ways.z); ++row) {
    vec4 source = texelFetch(dyes, looked_for + ivec2(0, row), 0);
    if (source.a == 0.0 || source.rgb != pixel.rgb) continue;
    vec4 dyed = texelFetch(dyes, ivec2(int(palette.z), looked_for.y + row), 0);
    if (pattern_size.x != 0u && (row == 1 || row == 2)) {
      ivec2 on_cloth = (place + ivec2(pattern.yz)) % ivec2(pattern_size);
      vec4 cloth = texelFetch(dyes, ivec2(palette.w, pattern.x) + on_cloth, 0);
      if (cloth.a != 0.0) dyed = cloth;
    }
    return vec4(dyed.rgb, pixel.a);
  }
  return pixel;
}

void main() {
  uint way = ways.y;
  if ((way & 32u) != 0u && length(across - 0.5) > 0.5) discard;
  vec4 pixel = vec4(1);
  if ((way & 1u) != 0u) {
    ivec2 place = clamp(ivec2(floor(at)), edges.xy, edges.zw);
    pixel = texel(ways.x, place);
    if ((way & 8u) != 0u) pixel = recoloured(pixel, place);
    if ((way & 4u) != 0u) pixel = vec4(pixel.a);
    else if ((way & 2u) == 0u) pixel.rgb *= pixel.a;
  }
  colour = pixel * tint;
  if ((way & 16u) != 0u) colour.a = 0.0;
})";

// No buffer feeds this: vertices 0 to 3 become the corners (0, 0), (1, 0), (0, 1) and (1, 1). A
// negative scale in y turns the picture over.
const char* const show_vertex = R"(
uniform vec4 show_scale;
out vec2 at;
void main() {
  at = vec2(gl_VertexID & 1, gl_VertexID >> 1);
  gl_Position = vec4((at * 2.0 - 1.0) * show_scale.xy, 0, 1);
})";
// The screen's colours are taken as already multiplied by their alpha, so only the world is
// weakened here: under an alpha of 0.25 it keeps 0.75.
const char* const show_fragment = R"(
uniform sampler2D world, screen;
in vec2 at;
out vec4 colour;
void main() {
  vec4 over = texture(screen, at);
  colour = vec4(texture(world, at).rgb * (1.0 - over.a) + over.rgb, 1);
})";

std::string version() {
  return epoxy_is_desktop_gl() ? "#version 330 core\n"
                               : "#version 300 es\nprecision highp float;\nprecision highp int;\n";
}

// Declares the samplers too, so it has to stand before the fragment program that calls texel. For
// slot 3 it writes a case that fetches from page3.
std::string texel_function() {
  std::string samplers, cases;
  for (int i = 0; i < most_textures; ++i) {
    const std::string number = std::to_string(i);
    samplers += "uniform sampler2D page" + number + ";\n";
    cases += "    case " + number + "u: return texelFetch(page" + number + ", place, 0);\n";
  }
  return samplers + "vec4 texel(uint slot, ivec2 place) {\n  switch (slot) {\n" + cases + "  }\n  return vec4(0);\n}\n";
}

// Leaves the new program in use, on which open() relies when it sets uniforms right afterwards. A
// shader that does not compile ends in an exception with the driver's log.
unsigned program(const std::string& vertex, const std::string& fragment) {
  const unsigned program = glCreateProgram();
  auto compile = [&](unsigned kind, const std::string& source) {
    const unsigned shader = glCreateShader(kind);
    // The version has to be the first line of a shader, so it is put in front here and not in the
    // texts above.
    const std::string whole = version() + source;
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
    // This only marks the shader: it lives on while the program holds it.
    glDeleteShader(shader);
  };
  compile(GL_VERTEX_SHADER, vertex);
  compile(GL_FRAGMENT_SHADER, fragment);
  glLinkProgram(program);
  glUseProgram(program);
  return program;
}

// ---- Textures ----------------------------------------------------------------------------------

void read_from(Texture& texture) {
  // The scratch frame takes the place of the target's frame, so the next draw_into must not
  // believe that its texture is still bound.
  gl.bound_target = nullptr;
  glBindFramebuffer(GL_FRAMEBUFFER, gl.scratch_frame);
  glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, texture.name, 0);
}

void make(Texture& texture) {
  if (texture.name) return;
  glGenTextures(1, &texture.name);
  glActiveTexture(GL_TEXTURE0 + most_textures + 1);  // one that no batch uses
  glBindTexture(GL_TEXTURE_2D, texture.name);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_NEAREST);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_NEAREST);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
  glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA8, texture.width, texture.height, 0, GL_RGBA, GL_UNSIGNED_BYTE, nullptr);
  // A texture with a fill gets its pixels from there and needs no clearing. Its name is set by
  // now, so a fill that calls write() does not end up here again.
  if (texture.fill) return texture.fill(texture);
  read_from(texture);  // what the driver left there must never be seen
  glClearColor(0, 0, 0, 0);
  glClear(GL_COLOR_BUFFER_BIT);
}

void bind(Texture& texture, int unit) {
  make(texture);
  glActiveTexture(GL_TEXTURE0 + unit);
  glBindTexture(GL_TEXTURE_2D, texture.name);
}

void draw_into(Texture& texture) {
  if (gl.bound_target == &texture) return;
  make(texture);
  // A frame is made for textures that are drawn into, not for those that are only read.
  if (!texture.frame) {
    glGenFramebuffers(1, &texture.frame);
    glBindFramebuffer(GL_FRAMEBUFFER, texture.frame);
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, texture.name, 0);
  }
  glBindFramebuffer(GL_FRAMEBUFFER, texture.frame);
  glViewport(0, 0, texture.width, texture.height);
  gl.bound_target = &texture;
  ++counted.target_changes;
}

// Colours arrive multiplied by their alpha, so the normal blend adds them whole: at alpha 0.5, the
// result is the source plus half of the target. Subtract ignores the source's colour and darkens
// the target by its alpha. Blend::add does not come here, since add() turns it into normal.
void set_blend(Blend blend) {
  switch (blend) {
    case Blend::replace: return glBlendFunc(GL_ONE, GL_ZERO);
    case Blend::subtract: return glBlendFunc(GL_ZERO, GL_ONE_MINUS_SRC_ALPHA);
    default: return glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
  }
}

void describe_quads() {
  // An array without attributes for show_both, as a core profile draws nothing unless some array
  // is bound.
  glGenVertexArrays(1, &gl.no_array);
  glGenVertexArrays(1, &gl.quad_array);
  glGenBuffers(1, &gl.quad_buffer);
  glBindVertexArray(gl.quad_array);
  glBindBuffer(GL_ARRAY_BUFFER, gl.quad_buffer);
  auto at = [](std::size_t offset) { return reinterpret_cast<const void*>(offset); };
  glVertexAttribPointer(0, 4, GL_FLOAT, GL_FALSE, sizeof(Quad), at(offsetof(Quad, x)));
  glVertexAttribPointer(1, 2, GL_FLOAT, GL_FALSE, sizeof(Quad), at(offsetof(Quad, down_x)));
  glVertexAttribPointer(2, 4, GL_FLOAT, GL_FALSE, sizeof(Quad), at(offsetof(Quad, left)));
  glVertexAttribPointer(3, 4, GL_UNSIGNED_BYTE, GL_TRUE, sizeof(Quad), at(offsetof(Quad, tint)));
  glVertexAttribIPointer(4, 4, GL_UNSIGNED_BYTE, sizeof(Quad), at(offsetof(Quad, slot)));
  glVertexAttribIPointer(5, 4, GL_UNSIGNED_SHORT, sizeof(Quad), at(offsetof(Quad, palette_x)));
  glVertexAttribIPointer(6, 3, GL_UNSIGNED_SHORT, sizeof(Quad), at(offsetof(Quad, pattern_y)));
  glVertexAttribIPointer(7, 2, GL_UNSIGNED_BYTE, sizeof(Quad), at(offsetof(Quad, pattern_width)));
  for (int i = 0; i < 8; ++i) {
    glEnableVertexAttribArray(i);
    // Moves on once for each quad, not for each vertex; the four corners are told apart by
    // gl_VertexID.
    glVertexAttribDivisor(i, 1);
  }
}

}  // namespace

// ---- The context -------------------------------------------------------------------------------

bool ready() { return gl.ready; }

void open() {
  if (gl.ready) return;
  if (!platform::open_context()) throw std::runtime_error("the graphics driver offers neither OpenGL 3.3 nor ES 3.0");
  gl.quad_program = program(quad_vertex, texel_function() + quad_fragment);
  gl.target_size = glGetUniformLocation(gl.quad_program, "target_size");
  for (int i = 0; i < most_textures; ++i)
    glUniform1i(glGetUniformLocation(gl.quad_program, ("page" + std::to_string(i)).c_str()), i);
  glUniform1i(glGetUniformLocation(gl.quad_program, "dyes"), most_textures);

  gl.show_program = program(show_vertex, show_fragment);
  gl.show_scale = glGetUniformLocation(gl.show_program, "show_scale");
  glUniform1i(glGetUniformLocation(gl.show_program, "world"), 0);
  glUniform1i(glGetUniformLocation(gl.show_program, "screen"), 1);

  describe_quads();
  glGenFramebuffers(1, &gl.scratch_frame);
  // Full size from the start, so add() can hand out references that no later growth moves.
  gl.quads.resize(most_quads);
  gl.ready = true;
  // Pictures that live until the program's end must not ask a driver that has gone before them.
  std::atexit([] { gl.ready = false; });
}

// ---- Batches -----------------------------------------------------------------------------------

const Target& target() { return gl.target; }

// Returns the former target, so that the caller can restore it. Waiting quads belong to the old
// texture and are flushed before the exchange. Without a context the texture is dropped, and add()
// then draws nothing.
Target set_target(Target target) {
  if (!gl.ready) target.texture = nullptr;
  if (gl.target.texture != target.texture) flush();
  return std::exchange(gl.target, target);
}

void clear(Colour colour) {
  // Waiting quads would be covered by the clearing, so they are dropped; the flush then merely
  // begins a new batch.
  gl.quad_count = 0;
  flush();
  if (!gl.target.texture) return;
  draw_into(*gl.target.texture);
  // Multiplies the colour by its alpha, as the target stores it: red 200 at alpha 128 becomes
  // 0.784 * 0.502, about 0.394.
  const float alpha = colour.a / 255.f, share = alpha / 255.f;
  glClearColor(colour.r * share, colour.g * share, colour.b * share, alpha);
  glClear(GL_COLOR_BUFFER_BIT);
}

// Sets only the slot and the way. The other fields may still hold what an earlier quad left there,
// so the caller has to fill in those that its way uses, and before the next flush.
Quad& add(Texture* texture, std::uint8_t way) {
  static Quad nowhere;
  // OpenGL does not define what happens when a texture is read while it is drawn into. Such a
  // quad, like one without a target, goes to a dummy that is never drawn.
  if (!gl.target.texture || texture == gl.target.texture) return nowhere;
  // Glowing quads share a batch with normal ones: the program gives them alpha 0, so the normal
  // blend keeps the whole target and adds to it.
  const Blend blend = pen.blend == Blend::add ? Blend::normal : pen.blend;
  if (blend != gl.blend || gl.quad_count == most_quads) {
    // Comes before the change of blend, as the waiting quads need the old one, and before the slot
    // is looked up, as it makes all slots invalid.
    flush();
    gl.blend = blend;
  }
  if (texture && texture->batch != gl.batch) {
    // A thirteenth texture finds no slot, so the batch is drawn and the texture gets slot 0 of the
    // next one.
    if (gl.texture_count == most_textures) flush();
    texture->batch = gl.batch;
    texture->slot = static_cast<std::uint8_t>(gl.texture_count);
    gl.textures[gl.texture_count++] = texture;
  }
  if (texture) way |= texture->premultiplied ? textured | premultiplied : textured;
  if (pen.blend == Blend::add) way |= glowing;
  ++counted.sprites;
  Quad& quad = gl.quads[gl.quad_count++];
  quad.slot = texture ? texture->slot : 0;
  quad.way = way;
  return quad;
}

void flush() {
  if (gl.quad_count) {
    // Binding may make a texture, which can move OpenGL to the scratch frame. The target is
    // therefore bound after this loop and the dyes.
    for (int i = 0; i < gl.texture_count; ++i) bind(*gl.textures[i], i);
    bind(dyes(), most_textures);
    draw_into(*gl.target.texture);
    // show_both turns blending off, so it is turned on for each batch.
    glEnable(GL_BLEND);
    set_blend(gl.blend);
    glUseProgram(gl.quad_program);
    glUniform2f(gl.target_size, static_cast<float>(gl.target.texture->width), static_cast<float>(gl.target.texture->height));
    glBindVertexArray(gl.quad_array);
    glBindBuffer(GL_ARRAY_BUFFER, gl.quad_buffer);
    glBufferData(GL_ARRAY_BUFFER, gl.quad_count * sizeof(Quad), gl.quads.data(), GL_STREAM_DRAW);
    glDrawArraysInstanced(GL_TRIANGLE_STRIP, 0, 4, gl.quad_count);
    ++counted.draw_calls;
  }
  gl.quad_count = gl.texture_count = 0;
  // Makes the slots of all textures invalid at once, without a visit to any of them.
  ++gl.batch;
}

// ---- Pixels ------------------------------------------------------------------------------------

bool loaded(const Texture& texture) { return texture.name; }
// Without a context this does nothing, and the texture is made when it is first bound.
void load(Texture& texture) {
  if (gl.ready) make(texture);
}
void release(Texture& texture) {
  if (!texture.name || !gl.ready) return;
  // Waiting quads still read from this texture, so they are drawn while it exists.
  if (texture.batch == gl.batch) flush();
  // A later texture may lie at the same address, and draw_into would take it for the bound one.
  if (gl.bound_target == &texture) gl.bound_target = nullptr;
  glDeleteTextures(1, &texture.name);
  glDeleteFramebuffers(1, &texture.frame);
  texture.name = texture.frame = 0;
}

// Acts at once and flushes nothing, so quads that wait in the batch see the new pixels.
void write(Texture& texture, int x, int y, int width, int height, const Colour* pixels) {
  bind(texture, most_textures + 1);
  glTexSubImage2D(GL_TEXTURE_2D, 0, x, y, width, height, GL_RGBA, GL_UNSIGNED_BYTE, pixels);
}

void copy(Texture& from, int x, int y, int width, int height, Texture& to, int to_x, int to_y) {
  // This bind only makes sure that the source exists. The next one leaves the destination on the
  // active unit, where the copy goes. read_from comes last, since making either texture may attach
  // that one to the scratch frame.
  bind(from, most_textures + 1);
  bind(to, most_textures + 1);
  read_from(from);
  glCopyTexSubImage2D(GL_TEXTURE_2D, 0, to_x, to_y, x, y, width, height);
}

// Flushes first, so that waiting quads are in the result. The caller provides room for width times
// height pixels.
void read(Texture& texture, Colour* pixels) {
  flush();
  draw_into(texture);
  glReadPixels(0, 0, texture.width, texture.height, GL_RGBA, GL_UNSIGNED_BYTE, pixels);
}

Texture& dyes() {
  static Texture dyes(dyes_side, dyes_side);
  return dyes;
}

// ---- Showing -----------------------------------------------------------------------------------

// Both pictures over each other, stretched over `part` of what is drawn into now.
static void show_both(Texture& world, Texture& screen, bool smooth, float part_x, float part_y) {
  // The world goes to unit 0 and the screen to unit 1, as open() told the program.
  int unit = 0;
  for (Texture* texture : {&world, &screen}) {
    bind(*texture, unit++);
    // The filter stays with the texture afterwards, but quads do not notice, since texelFetch
    // ignores it.
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, smooth ? GL_LINEAR : GL_NEAREST);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, smooth ? GL_LINEAR : GL_NEAREST);
  }
  glDisable(GL_BLEND);
  glUseProgram(gl.show_program);
  glUniform4f(gl.show_scale, part_x, part_y, 0, 0);
  glBindVertexArray(gl.no_array);
  glDrawArrays(GL_TRIANGLE_STRIP, 0, 4);
}

// The picture is centred, with black around it: a world 320 pixels wide at scale 3 fills 960 of a
// window's 1200, a part of 0.8, which leaves 120 on either side.
void show(Texture& world, Texture& screen, const Fit& fit, int window_width, int window_height) {
  flush();
  gl.bound_target = nullptr;
  glBindFramebuffer(GL_FRAMEBUFFER, 0);
  glViewport(0, 0, window_width, window_height);
  glClearColor(0, 0, 0, 1);
  glClear(GL_COLOR_BUFFER_BIT);
  // A window's rows count from below
  show_both(world, screen, fit.smooth, static_cast<float>(world.width * fit.scale_x / window_width),
            static_cast<float>(-world.height * fit.scale_y / window_height));
}

void read_shown(Texture& world, Texture& screen, Colour* pixels) {
  flush();
  Texture both(world.width, world.height);
  // Made before the target is bound, because making them later, inside show_both, could move the
  // drawing to the scratch frame.
  for (Texture* texture : {&world, &screen}) make(*texture);
  draw_into(both);
  show_both(world, screen, false, 1, 1);
  read(both, pixels);
}

}  // namespace draw::device

// Does nothing for a texture that was never made, or once the program's exit has cleared gl.ready.
draw::Picture::Texture::~Texture() { draw::device::release(*this); }
