// The batch: quads that wait to be drawn together.

#include <span>

#include "engine/draw/opengl.h"
#include "engine/draw/programs.h"

namespace draw::device {

constexpr std::size_t most_quads = 8192;

static struct {
  QuadProgram plain, full;
  unsigned quad_array = 0, quad_buffer = 0;  // OpenGL's numbers

  Blend blend = Blend::normal;
  std::vector<Quad> quads;
  std::vector<Texture*> pictures;  // read by the quads
} batch;

void open_batch() {
  batch.plain = make_plain_program();
  batch.quads.reserve(most_quads);  // no quad ever moves, as `add` returns a reference to it
  // OpenGL has to know where the fields of a Quad lie. The first numbers are the locations in the vertex program.
  glGenVertexArrays(1, &batch.quad_array);
  glGenBuffers(1, &batch.quad_buffer);
  glBindVertexArray(batch.quad_array);
  glBindBuffer(GL_ARRAY_BUFFER, batch.quad_buffer);
  const std::size_t paint = offsetof(Quad, paint);
  auto at = [](std::size_t offset) { return reinterpret_cast<const void*>(offset); };
  glVertexAttribPointer(0, 4, GL_FLOAT, GL_FALSE, sizeof(Quad), at(offsetof(Quad, x)));
  glVertexAttribPointer(1, 2, GL_FLOAT, GL_FALSE, sizeof(Quad), at(offsetof(Quad, down_x)));
  glVertexAttribPointer(2, 4, GL_FLOAT, GL_FALSE, sizeof(Quad), at(offsetof(Quad, left)));
  glVertexAttribPointer(3, 4, GL_UNSIGNED_BYTE, GL_TRUE, sizeof(Quad), at(paint + offsetof(Paint, tint)));
  glVertexAttribIPointer(4, 4, GL_UNSIGNED_BYTE, sizeof(Quad), at(paint + offsetof(Paint, layer)));
  glVertexAttribIPointer(5, 4, GL_UNSIGNED_SHORT, sizeof(Quad), at(paint + offsetof(Paint, palette)));
  glVertexAttribIPointer(6, 4, GL_UNSIGNED_BYTE, sizeof(Quad), at(paint + offsetof(Paint, column)));
  glVertexAttribIPointer(7, 2, GL_UNSIGNED_SHORT, sizeof(Quad), at(paint + offsetof(Paint, shift)));
  for (int location = 0; location < 8; ++location) {
    glEnableVertexAttribArray(location);
    glVertexAttribDivisor(location, 1);
  }
}

// ---- Adding quads ------------------------------------------------------------------------------

// Quads that add light are only marked. So they share a batch with the normal ones.
Quad& add(const Paint& paint) {
  const bool adds_light = pen.blend == Blend::add;
  const Blend blend = adds_light ? Blend::normal : pen.blend;
  if (blend != batch.blend || batch.quads.size() == most_quads) {
    flush();
    batch.blend = blend;
  }
  ++cost_of_frame.sprites;
  Quad& quad = batch.quads.emplace_back();
  quad.paint = paint;
  if (adds_light) quad.paint.fill |= glowing;
  return quad;
}

// The picture's place among those that the batch reads. If it is not there, the place behind them.
static std::size_t slot_of(const Texture& picture) {
  return std::ranges::find(batch.pictures, &picture) - batch.pictures.begin();
}

Quad& add(const Paint& paint, Texture& picture) {
  static Quad nowhere;
  if (&picture == target().texture) return nowhere;  // a picture cannot be drawn into itself
  if (slot_of(picture) == most_pictures) flush();
  Quad& quad = add(paint);  // may begin a new batch, too
  const std::size_t slot = slot_of(picture);
  if (slot == batch.pictures.size()) batch.pictures.push_back(&picture);
  quad.paint.layer = static_cast<std::uint8_t>(slot);
  quad.paint.fill |= from_picture;
  return quad;
}

// ---- Drawing them ------------------------------------------------------------------------------

// Compiled at its first use: without it the first picture, a loading bar, comes sooner.
static const QuadProgram& full_program() {
  if (!batch.full.name) batch.full = make_full_program();
  return batch.full;
}

static void draw_quads(std::span<const Quad> quads, const QuadProgram& program) {
  glUseProgram(program.name);
  const Texture& picture = *target().texture;
  glUniform2f(program.target_size, static_cast<float>(picture.width), static_cast<float>(picture.height));
  glBufferData(GL_ARRAY_BUFFER, quads.size_bytes(), quads.data(), GL_STREAM_DRAW);
  glDrawArraysInstanced(GL_TRIANGLE_STRIP, 0, 4, static_cast<int>(quads.size()));
  ++cost_of_frame.draw_calls;
}

// Neighbouring quads that the plain program can draw. There may be none.
struct PlainRun {
  std::size_t end;  // behind the last of them
  double area = 0;  // pixels
};
static PlainRun plain_run_from(std::size_t begin) {
  PlainRun run{begin};
  for (; run.end < batch.quads.size(); ++run.end) {
    const Quad& quad = batch.quads[run.end];
    if (quad.paint.fill & (recoloured | from_picture)) break;
    run.area += std::abs(quad.right_x * quad.down_y - quad.right_y * quad.down_x);
  }
  return run;
}

// Draws runs of plain quads with the plain program if they cover much, and the rest with the full one:
//
//   quads     a recoloured player, plain sparks, a picture | a plain background | two plain letters
//   program   full                                         | plain              | plain, as nothing else follows
static void draw_runs() {
  constexpr double much = 200'000;  // pixels
  const std::span<const Quad> quads = batch.quads;
  std::size_t drawn = 0;  // quads
  const auto draw_others_until = [&](std::size_t end) {
    if (drawn < end) draw_quads(quads.subspan(drawn, end - drawn), full_program());
    drawn = end;
  };
  for (std::size_t begin = 0; begin < quads.size();) {
    const PlainRun run = plain_run_from(begin);
    const bool is_all_that_is_left = begin == drawn && run.end == quads.size();
    if (run.area > much || is_all_that_is_left) {
      draw_others_until(begin);
      draw_quads(quads.subspan(begin, run.end - begin), batch.plain);
      drawn = run.end;
    }
    begin = run.end + 1;  // behind the quad that has ended the run
  }
  draw_others_until(quads.size());
}

// Binds all that the batch reads, and the picture into which it is drawn.
static void bind_batch() {
  for (int i = 0; i < std::ssize(batch.pictures); ++i) {
    Texture& picture = *batch.pictures[i];
    const bool is_made = picture.name;
    if (!is_made) draw_into(picture);  // makes it, empty
    bind(GL_TEXTURE_2D, picture.name, i);
  }
  bind_pages();
  glBindVertexArray(batch.quad_array);
  glBindBuffer(GL_ARRAY_BUFFER, batch.quad_buffer);
  draw_into(*target().texture);
}

void flush() {
  if (!batch.quads.empty()) {
    bind_batch();
    glEnable(GL_BLEND);
    glBlendFunc(batch.blend == Blend::subtract ? GL_ZERO : GL_ONE,
                batch.blend == Blend::replace ? GL_ZERO : GL_ONE_MINUS_SRC_ALPHA);
    draw_runs();
  }
  drop_batch();
}

bool batch_reads(const Texture& picture) { return slot_of(picture) < batch.pictures.size(); }

void drop_batch() {
  batch.quads.clear();
  batch.pictures.clear();
}

}  // namespace draw::device
