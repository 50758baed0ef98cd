#include <zlib.h>

#include <fstream>
#include <stdexcept>

#include "engine/draw/indexed.h"
#include "engine/files.h"
#include "tests/fuzz/target.h"

// Corrects the checksums, because a reader refuses a file with a wrong one at once. A file is a signature and chunks.
// Each chunk is the length of its data, a name, the data, and the checksum of name and data.
static void set_checksums(std::string& text) {
  constexpr std::size_t signature = 8, word = 4;  // bytes: length, name and checksum are a word each
  auto* bytes = reinterpret_cast<unsigned char*>(text.data());
  for (std::size_t at = signature; at + 3 * word <= text.size();) {
    const std::size_t length = std::size_t{bytes[at]} << 24 | bytes[at + 1] << 16 | bytes[at + 2] << 8 | bytes[at + 3];
    if (length > text.size() - at - 3 * word) return;
    unsigned char *name = bytes + at + word, *checksum = name + word + length;
    const unsigned long sum = crc32(0, name, static_cast<unsigned>(word + length));
    for (int shift : {24, 16, 8, 0}) *checksum++ = static_cast<unsigned char>(sum >> shift);
    at += 3 * word + length;
  }
}

template <class Read>
static void demand_all_pixels(Read read, const files::Path& file) {
  try {
    const auto picture = read(file.string());
    const std::size_t places = static_cast<std::size_t>(picture.width) * picture.height;
    demand(picture.rows.size() == places, "a picture that can be read has a pixel for each place");
  } catch (const std::runtime_error&) {  // a faulty file is refused
  }
}

// Reads the input as a picture, in both ways.
extern "C" int LLVMFuzzerTestOneInput(const char* data, std::size_t size) {
  std::string text(data, size);
  set_checksums(text);
  const files::Path file = files::use_empty_save_folder() / "fuzzed.png";
  std::ofstream(file, std::ios::binary) << text;
  demand_all_pixels(draw::read_png, file);
  demand_all_pixels(draw::read_indexed_png, file);
  return 0;
}
