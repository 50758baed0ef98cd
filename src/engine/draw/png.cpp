// PNG files, read and written with the library spng.

#include <spng.h>

#include <cstdio>
#include <memory>
#include <stdexcept>

#include "engine/draw/device.h"
#include "engine/draw/indexed.h"

namespace draw {
namespace {

// An open file. Every fault throws a std::runtime_error that names the file.
struct PngFile {
  enum Use { reading = 0, writing = SPNG_CTX_ENCODER };
  std::string name;
  std::unique_ptr<std::FILE, int (*)(std::FILE*)> file;
  // Declared after the file, so it is destroyed first: the context is freed before the file it
  // works on is closed.
  std::unique_ptr<spng_ctx, void (*)(spng_ctx*)> png;
  spng_ihdr header{};

  PngFile(const std::string& name, Use use)
      : name(name), file(std::fopen(name.c_str(), use == writing ? "wb" : "rb"), std::fclose),
        png(spng_ctx_new(use), spng_ctx_free) {
    if (!file) throw std::runtime_error((use == writing ? "cannot write " : "cannot read ") + name);
    check(spng_set_png_file(png.get(), file.get()));
  }
  void check(int fault) const {
    if (fault) throw std::runtime_error(name + ": " + spng_strerror(fault));
  }
};

struct PngReader : PngFile {
  explicit PngReader(const std::string& name) : PngFile(name, reading) {
    // The limits come before the header is read, as spng checks the size against them. A larger
    // picture throws in the next line, before `read` makes room for it.
    spng_set_image_limits(png.get(), 4 * device::page_side, device::page_side);  // wide enough for strips of letters
    check(spng_get_ihdr(png.get(), &header));
  }
  template <class Picture>  // Pixels or Indexed
  Picture read(spng_format format, int flags) {
    Picture picture{static_cast<int>(header.width), static_cast<int>(header.height)};
    auto& rows = picture.rows;
    // One element for each pixel: 64 by 40 makes 2560. spng refuses a buffer that is too small for
    // the format.
    rows.resize(std::size_t{header.width} * header.height);
    check(spng_decode_image(png.get(), rows.data(), rows.size() * sizeof rows[0], format, flags));
    return picture;
  }
  // Other colour types are converted to RGBA, and the flag turns a tRNS chunk into alpha.
  Pixels read_pixels() { return read<Pixels>(SPNG_FMT_RGBA8, SPNG_DECODE_TRNS); }
};

struct PngWriter : PngFile {
  PngWriter(const std::string& name, int width, int height, spng_color_type type) : PngFile(name, writing) {
    header = {.width = std::uint32_t(width), .height = std::uint32_t(height), .bit_depth = 8,
              .color_type = std::uint8_t(type)};
    check(spng_set_ihdr(png.get(), &header));
    spng_set_option(png.get(), SPNG_IMG_COMPRESSION_LEVEL, 1);  // the fastest
    spng_set_option(png.get(), SPNG_FILTER_CHOICE, SPNG_DISABLE_FILTERING);  // flat colours gain nothing by it
  }
  template <class Pixel>
  void write(const std::vector<Pixel>& rows) {
    // SPNG_FMT_PNG takes the pixels as the header describes them, so `Pixel` must fit the colour
    // type given to the constructor: four bytes for RGBA, one for a place in the table.
    check(spng_encode_image(png.get(), rows.data(), rows.size() * sizeof(Pixel), SPNG_FMT_PNG, SPNG_ENCODE_FINALIZE));
    // Flushed here because the file is closed by its unique_ptr, which drops the result of fclose.
    const bool is_written = std::fflush(file.get()) == 0;  // a full disk may refuse the last bytes
    if (!is_written) throw std::runtime_error("cannot write " + name);
  }
};

}  // namespace

Pixels read_png(const std::string& file) { return PngReader(file).read_pixels(); }

void save_png(const Pixels& pixels, const std::string& file) {
  PngWriter(file, pixels.width, pixels.height, SPNG_COLOR_TYPE_TRUECOLOR_ALPHA).write(pixels.rows);
}

Indexed read_indexed_png(const std::string& file) {
  PngReader in(file);
  // With fewer bits, several pixels share a byte, which would not fit one element per pixel. Such
  // files take the way through RGBA.
  const bool has_table = in.header.color_type == SPNG_COLOR_TYPE_INDEXED && in.header.bit_depth == 8;
  if (!has_table) return indexed(in.read_pixels());
  Indexed picture = in.read<Indexed>(SPNG_FMT_PNG, 0);
  spng_plte table;
  // Starts empty, so without a tRNS chunk every colour gets alpha 255. The chunk may also be
  // shorter than the table: with alphas 0 and 128 for four colours, the last two become 255.
  spng_trns alphas{};
  in.check(spng_get_plte(in.png.get(), &table));
  spng_get_trns(in.png.get(), &alphas);  // fails if the file has none, which is fine
  for (std::uint32_t i = 0; i < table.n_entries; ++i) {
    const std::uint8_t alpha = i < alphas.n_type3_entries ? alphas.type3_alpha[i] : 255;
    picture.colours.push_back({table.entries[i].red, table.entries[i].green, table.entries[i].blue, alpha});
  }
  return picture;
}

void save_png(const Indexed& picture, const std::string& file) {
  PngWriter out(file, picture.width, picture.height, SPNG_COLOR_TYPE_INDEXED);
  spng_plte table{};
  spng_trns alphas{};
  for (const Colour& colour : picture.colours) {
    table.entries[table.n_entries++] = {colour.r, colour.g, colour.b, 255};
    alphas.type3_alpha[alphas.n_type3_entries++] = colour.a;
  }
  // PNG keeps the alphas apart from the table, matched by position. Both must be set before
  // `write`, which finishes the file.
  out.check(spng_set_plte(out.png.get(), &table));
  out.check(spng_set_trns(out.png.get(), &alphas));
  out.write(picture.rows);
}

}  // namespace draw
