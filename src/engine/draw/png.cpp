#include <spng.h>

#include <cstdio>
#include <stdexcept>

#include "engine/draw/art.h"

namespace draw {

using File = std::unique_ptr<std::FILE, int (*)(std::FILE*)>;
using Png = std::unique_ptr<spng_ctx, void (*)(spng_ctx*)>;

Pixels read_png(const std::string& file) {
  auto check = [&](int fault) {
    if (fault) throw std::runtime_error(file + ": " + spng_strerror(fault));
  };
  File in(std::fopen(file.c_str(), "rb"), std::fclose);
  if (!in) throw std::runtime_error("cannot read " + file);
  Png png(spng_ctx_new(0), spng_ctx_free);
  spng_set_image_limits(png.get(), 4 * device::page_side, device::page_side);  // strips of letters are wide
  spng_ihdr header;
  check(spng_set_png_file(png.get(), in.get()));
  check(spng_get_ihdr(png.get(), &header));
  Pixels image(static_cast<int>(header.width), static_cast<int>(header.height));
  const std::size_t size = image.rows.size() * sizeof(Colour);
  check(spng_decode_image(png.get(), image.rows.data(), size, SPNG_FMT_RGBA8, SPNG_DECODE_TRNS));
  return image;
}

void save_png(const Pixels& pixels, const std::string& file) {
  File out(std::fopen(file.c_str(), "wb"), std::fclose);
  if (!out) throw std::runtime_error("cannot write " + file);
  Png png(spng_ctx_new(SPNG_CTX_ENCODER), spng_ctx_free);
  spng_set_png_file(png.get(), out.get());
  spng_ihdr header{};
  header.width = static_cast<std::uint32_t>(pixels.width);
  header.height = static_cast<std::uint32_t>(pixels.height);
  header.bit_depth = 8;
  header.color_type = SPNG_COLOR_TYPE_TRUECOLOR_ALPHA;
  spng_set_ihdr(png.get(), &header);
  spng_set_option(png.get(), SPNG_IMG_COMPRESSION_LEVEL, 1);
  spng_set_option(png.get(), SPNG_FILTER_CHOICE, SPNG_DISABLE_FILTERING);  // flat colours need none
  const std::size_t size = pixels.rows.size() * sizeof(Colour);
  if (int fault = spng_encode_image(png.get(), pixels.rows.data(), size, SPNG_FMT_PNG, SPNG_ENCODE_FINALIZE))
    throw std::runtime_error("cannot write " + file + ": " + spng_strerror(fault));
}

}  // namespace draw
