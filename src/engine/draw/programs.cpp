/*
 * Builds the OpenGL programs that draw quads and bring the finished picture to the window. The
 * shaders are texts in here; each is compiled behind a version line and the bits of `Fill`, then
 * linked in `make_program`, which also ties the samplers to fixed texture units. The plain and the
 * full quad program come from the same text, and the define FULL adds pictures, palettes and
 * patterns. A context must be current, and the program made last stays in use. The caller gets the
 * location of the one uniform it has to set itself.
 */
#include "engine/draw/programs.h"

#include <epoxy/gl.h>

#include <stdexcept>
#include <string>
#include <utility>

#include "engine/draw/device.h"

namespace draw::device {
namespace {

// ---- The program for quads ---------------------------------------------------------------------

// Lines that give the programs the bits of `Fill`: "#define FLAT 4u"
std::string names_of_fills() {
  std::string names;
  // The numbers come from the C++ constants, so shaders and `Paint` cannot drift apart. The "u" is
  // needed because GLSL does not mix signed and unsigned numbers in `fill & FLAT`.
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
layout(location = 4) in uvec4 filling_in;  // layer, bits of Fill, palette's layer, pattern's layer
layout(location = 5) in uvec4 dyes_in;     // places of the palette and of the pattern
layout(location = 6) in uvec4 sizes_in;    // column and rows of the palette, width and height of the pattern
layout(location = 7) in uvec2 shift_in;    // from the page to the pattern
uniform vec2 target_size;
out vec2 at;      // the place in the page or picture
out vec2 across;  // the place in the quad, from 0 to 1
flat out vec4 tint;
flat out ivec4 edges;  // the first and the last pixel that may be read
flat out uvec4 filling, dyes, sizes;
flat out uvec2 shift;
void main() {
  across = vec2(gl_VertexID & 1, gl_VertexID >> 1);
  // For half a quad, the fourth corner falls on the third, which leaves a triangle.
  if ((filling_in.y & HALF) != 0u && gl_VertexID == 3) across = vec2(0, 1);
  at = source.xy + across * source.zw;
  edges = ivec4(floor(source.xy), ceil(source.xy + source.zw) - 1.0);
  tint = vec4(tint_in.rgb * tint_in.a, tint_in.a);
  filling = filling_in;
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
flat in uvec4 filling, dyes, sizes;
flat in uvec2 shift;
out vec4 colour;

vec4 page_pixel(ivec3 place) {
  return texelFetch(colours, ivec2(texelFetch(pages, place, 0).r * 255.0 + 0.5, place.z), 0);
}

#ifdef FULL
uniform sampler2D picture0, picture1, picture2, picture3;
vec4 picture_pixel(uint number, ivec2 place) {
  if (number == 0u) return texelFetch(picture0, place, 0);
  if (number == 1u) return texelFetch(picture1, place, 0);
  if (number == 2u) return texelFetch(picture2, place, 0);
  return texelFetch(picture3, place, 0);
}

// The pattern's pixel for this place of the sprite's page. Without a pattern it is transparent.
vec4 pattern_pixel(ivec2 place) {
  ivec2 corner = ivec2(dyes.zw), size = ivec2(sizes.zw);
  if (size.x == 0) return vec4(0);
  return page_pixel(ivec3(corner + (place + ivec2(shift)) % size, filling.w));
}

// Finds the pixel's colour in the palette's first column, and returns that of the same row in the wanted column. In the
// rows of cloth, a pattern replaces it.
vec4 recoloured(vec4 pixel, ivec2 place) {
  ivec3 palette = ivec3(dyes.xy, filling.z);  // where it begins
  int column = int(sizes.x), rows = int(sizes.y);
  const int first_row_of_cloth = 1, last_row_of_cloth = 2;  // in every palette
  for (int row = 0; row < rows; ++row) {
    vec4 replaced = page_pixel(palette + ivec3(0, row, 0));
    if (replaced.a == 0.0 || replaced.rgb != pixel.rgb) continue;
    vec4 dyed = page_pixel(palette + ivec3(column, row, 0));
    if (row >= first_row_of_cloth && row <= last_row_of_cloth) {
      vec4 cloth = pattern_pixel(place);
      if (cloth.a != 0.0) dyed = cloth;
    }
    return vec4(dyed.rgb, pixel.a);
  }
  return pixel;
}
#endif

void main() {
  uint layer = filling.x, fill = filling.y;  // in a quad from a picture, the layer is that picture's number
  ivec2 place = clamp(ivec2(floor(at)), edges.xy, edges.zw);
  vec4 pixel = vec4(1);
  if ((fill & FROM_PAGE) != 0u) pixel = page_pixel(ivec3(place, layer));
#ifdef FULL
  if ((fill & RECOLOURED) != 0u) pixel = recoloured(pixel, place);
#endif
  pixel.rgb *= pixel.a;
#ifdef FULL
  if ((fill & FROM_PICTURE) != 0u) pixel = picture_pixel(layer, place);  // premultiplied already
#endif
  if ((fill & FLAT) != 0u) pixel = vec4(pixel.a);
  if ((fill & ROUND) != 0u && length(across - 0.5) > 0.5) discard;
  colour = pixel * tint;
  if ((fill & GLOWING) != 0u) colour.a = 0.0;
})";

// ---- The program for the window ----------------------------------------------------------------

const char* const show_vertex = R"(
uniform float flip_y;  // 1, or -1 for the window, whose rows OpenGL counts from below
out vec2 at;
void main() {
  at = vec2(gl_VertexID & 1, gl_VertexID >> 1);
  gl_Position = vec4((at * 2.0 - 1.0) * vec2(1, flip_y), 0, 1);
})";
// Lays picture1 over picture0. The upper colour is added as it is, so it must be premultiplied:
// 0.8 below, and 0.1 with alpha 0.25 above, give 0.8 * 0.75 + 0.1 = 0.7. The result is always
// opaque.
const char* const show_fragment = R"(
uniform sampler2D picture0, picture1;
in vec2 at;
out vec4 colour;
void main() {
  vec4 over = texture(picture1, at);
  colour = vec4(texture(picture0, at).rgb * (1.0 - over.a) + over.rgb, 1);
})";

// ---- Making a program --------------------------------------------------------------------------

void add_shader(unsigned program, unsigned kind, const std::string& source) {
  // GLSL wants the version before any other code, so the defines can only follow it. The second
  // form is for OpenGL ES, whose fragment shaders have no default precision for floats and array
  // samplers.
  const std::string version =
      epoxy_is_desktop_gl()
          ? "#version 330 core\n"
          : "#version 300 es\nprecision highp float; precision highp int; precision highp sampler2DArray;\n";
  const std::string whole = version + names_of_fills() + source;
  const char* text = whole.c_str();
  const unsigned shader = glCreateShader(kind);
  glShaderSource(shader, 1, &text, nullptr);
  glCompileShader(shader);
  int compiled = 0;
  glGetShaderiv(shader, GL_COMPILE_STATUS, &compiled);
  if (!compiled) {
    char log[2000] = "";
    glGetShaderInfoLog(shader, sizeof log, nullptr, log);
    throw std::runtime_error(std::string("the graphics driver refuses a program: ") + log);
  }
  glAttachShader(program, shader);
  // Only marks the shader: OpenGL keeps it as long as it is attached to the program.
  glDeleteShader(shader);
}

unsigned make_program(const std::string& vertex, const std::string& fragment) {
  const unsigned program = glCreateProgram();
  add_shader(program, GL_VERTEX_SHADER, vertex);
  add_shader(program, GL_FRAGMENT_SHADER, fragment);
  glLinkProgram(program);
  // glUniform1i writes to the program in use, so this must come before the samplers are set.
  glUseProgram(program);
  // A name that the program lacks has location -1, which glUniform1i ignores. So the same lines
  // serve the window's program, which has no pages, and the plain one, which has no pictures. The
  // units of pages and colours must differ from those of the pictures, as samplers of different
  // types may not share one.
  glUniform1i(glGetUniformLocation(program, "pages"), pages_unit);
  glUniform1i(glGetUniformLocation(program, "colours"), colours_unit);
  // Picture i reads texture unit i. The shaders declare picture0 to picture3 at most, so a larger
  // `most_pictures` also needs more samplers and more cases in `picture_pixel`.
  for (int i = 0; i < most_pictures; ++i)
    glUniform1i(glGetUniformLocation(program, ("picture" + std::to_string(i)).c_str()), i);
  return program;
}

// The caller must set target_size before drawing, as uniforms start at zero and the vertex shader
// divides by it: on a target 640 wide, x = 320 becomes 320 / 640 * 2 - 1 = 0, the middle. Each
// program holds its own value, so a new target size has to reach both quad programs.
QuadProgram make_quad_program(const std::string& defines) {
  const unsigned name = make_program(quad_vertex, defines + quad_fragment);
  return {name, glGetUniformLocation(name, "target_size")};
}

}  // namespace

// Knows neither RECOLOURED nor FROM_PICTURE: a recoloured piece would keep the colours of its
// page, and a quad from a picture would be plain tint. Such quads need the full program.
QuadProgram make_plain_program() { return make_quad_program(""); }
QuadProgram make_full_program() { return make_quad_program("#define FULL\n"); }
// Needs no vertex data: the numbers 0 to 3 give the corners (0,0), (1,0), (0,1) and (1,1), in the
// order of a triangle strip. While flip_y is still 0, the corners fall on one line and nothing
// shows.
ShowProgram make_show_program() {
  const unsigned name = make_program(show_vertex, show_fragment);
  return {name, glGetUniformLocation(name, "flip_y")};
}

}  // namespace draw::device
