#include <ogg/ogg.h>

#include <fstream>

#include "engine/audio/sound_file.h"
#include "engine/files.h"

// The decoder itself leaks some bytes for a file that it refuses.
extern "C" const char* __lsan_default_suppressions() { return "leak:libvorbisfile"; }

// Corrects the checksums, because the reader skips a page with a wrong one. The head of a page ends with the number of
// its segments, and a byte with the length of each follows.
static void set_checksums(std::string& text) {
  constexpr std::size_t head = 27;
  auto* bytes = reinterpret_cast<unsigned char*>(text.data());
  for (std::size_t at = text.find("OggS"); at != text.npos; at = text.find("OggS", at + 1)) {
    if (at + head > text.size()) return;
    const std::size_t segments = bytes[at + head - 1], body = at + head + segments;
    if (body > text.size()) return;
    std::size_t length = 0;
    for (std::size_t i = at + head; i < body; ++i) length += bytes[i];
    if (body + length > text.size()) return;
    ogg_page page{bytes + at, static_cast<long>(head + segments), bytes + body, static_cast<long>(length)};
    ogg_page_checksum_set(&page);
  }
}

// Reads the input as a sound: its notes, and some samples at its start, in its middle and beyond its end.
extern "C" int LLVMFuzzerTestOneInput(const char* data, std::size_t size) {
  std::string text(data, size);
  set_checksums(text);
  const files::Path file = files::use_empty_save_folder() / "fuzzed.ogg";
  std::ofstream(file, std::ios::binary) << text;
  SoundReader sound(file);
  sound.notes();
  constexpr int count = 4096;
  float samples[2 * count];  // room for two channels
  const std::int64_t length = sound.shape().frames;
  for (const std::int64_t from : {std::int64_t{0}, length / 2, length - 100}) sound.read(from, count, samples);
  return 0;
}
