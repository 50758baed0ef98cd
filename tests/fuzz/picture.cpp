#include <zlib.h>

#include <fstream>
#include <stdexcept>

#include "engine/draw/art.h"
#include "engine/draw/indexed.h"
#include "engine/files.h"

// Corrects the checksums, because a reader refuses a file with a wrong one at once. After the file's first eight bytes
// come its chunks, each with 4 bytes for its length, 4 for its name, the data, and 4 for the checksum of name and data.
static void set_checksums(std::string& text) {
  auto* bytes = reinterpret_cast<unsigned char*>(text.data());
  for (std::size_t at = 8; at + 12 <= text.size();) {
    const std::size_t length = std::size_t{bytes[at]} << 24 | bytes[at + 1] << 16 | bytes[at + 2] << 8 | bytes[at + 3];
    if (length > text.size() - at - 12) return;
    const unsigned long sum = crc32(0, bytes + at + 4, static_cast<unsigned>(length + 4));
    for (std::size_t i = 0; i < 4; ++i) bytes[at + 8 + length + i] = static_cast<unsigned char>(sum >> (24 - 8 * i));
    at += length + 12;
  }
}

template <class Read>
static void demand_all_pixels(Read read, const files::Path& file) {
  try {
    const auto picture = read(file.string());
    if (picture.rows.size() != static_cast<std::size_t>(picture.width) * picture.height) __builtin_trap();
  } catch (const std::runtime_error&) {
  }
}

// A picture that can be read has a pixel for each place.
extern "C" int LLVMFuzzerTestOneInput(const char* data, std::size_t size) {
  std::string text(data, size);
  set_checksums(text);
  const files::Path file = files::use_empty_save_folder() / "fuzzed.png";
  std::ofstream(file, std::ios::binary) << text;
  demand_all_pixels(draw::read_png, file);
  demand_all_pixels(draw::read_indexed_png, file);
  return 0;
}
