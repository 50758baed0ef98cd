/*
 * Encodes a picture held in memory as an eight-bit RGBA PNG file and throws if the file cannot be
 * opened or the encoding fails.
 */
#include <spng.h>

#include <cstdio>
#include <stdexcept>

#include "engine/draw.h"

namespace draw {

void save_png(const Pixels& pixels, const std::string& file) {
  std::unique_ptr<std::FILE, int (*)(std::FILE*)> out(std::fopen(file.c_str(), "wb"), std::fclose);
  if (!out) throw std::runtime_error("cannot write " + file);
  // Declared after the file, so that the encoder is freed before the stream it writes to is
  // closed.
  std::unique_ptr<spng_ctx, void (*)(spng_ctx*)> png(spng_ctx_new(SPNG_CTX_ENCODER), spng_ctx_free);
  spng_set_png_file(png.get(), out.get());
  spng_ihdr header{};
  header.width = static_cast<std::uint32_t>(pixels.width);
  header.height = static_cast<std::uint32_t>(pixels.height);
  header.bit_depth = 8;
  header.color_type = SPNG_COLOR_TYPE_TRUECOLOR_ALPHA;
  spng_set_ihdr(png.get(), &header);
  // Level 1 is the fastest compression, at the price of larger files.
  spng_set_option(png.get(), SPNG_IMG_COMPRESSION_LEVEL, 1);
  if (int fault = spng_encode_image(png.get(), pixels.rows.data(), pixels.rows.size() * sizeof(Colour), SPNG_FMT_PNG,
                                    SPNG_ENCODE_FINALIZE))
    throw std::runtime_error("cannot write " + file + ": " + spng_strerror(fault));
}

}  // namespace draw
