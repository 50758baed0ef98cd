// Prepares the sounds on a thread of its own, so that none has to be read from its file when it begins.

#include <algorithm>
#include <cmath>

#include "engine/audio/sounds.h"

namespace audio {

// The pointers stay valid without the lock: `files` only grows, and never moves its members.
static std::vector<File*> known_files() {
  Locked locked(voices_lock);
  std::vector<File*> known;
  for (File& file : files) known.push_back(&file);
  return known;
}

// The memory that a sound needs once it is decoded. 0 for one that is always streamed, or cannot be played.
static std::size_t bytes_decoded(const SoundShape& shape) {
  constexpr double longest_effect = 8;  // seconds
  const bool is_effect = shape.frames <= longest_effect * shape.rate;
  return is_effect ? shape.frames * shape.channels * sizeof(std::int16_t) : 0;
}

// The samples of a whole file, packed for the memory
static std::vector<std::int16_t> decoded(const File& file) {
  std::vector<float> exact(file.shape.frames * file.shape.channels);
  SoundReader(path(file)).read(0, static_cast<int>(file.shape.frames), exact.data());
  std::vector<std::int16_t> samples(exact.size());
  std::transform(exact.begin(), exact.end(), samples.begin(), [](float sample) {
    return static_cast<std::int16_t>(std::lround(std::clamp(sample, -1.f, 1.f) * 32767));
  });
  return samples;
}

void load_sounds(const std::stop_token& stop) {
  const std::vector<File*> known = known_files();
  for (File* file : known) {
    if (stop.stop_requested()) return;
    read_header(*file);
  }
  // No shape changes from here on: each header is read once.
  std::size_t memory_left = 30 << 20;  // bytes; a sound that does not fit is streamed, too
  for (File* file : known) {
    const std::size_t bytes = bytes_decoded(file->shape);
    if (!bytes || bytes > memory_left) continue;
    if (stop.stop_requested()) return;
    memory_left -= bytes;
    std::vector<std::int16_t> samples = decoded(*file);
    Locked locked(voices_lock);
    file->samples = std::move(samples);
  }
}

}  // namespace audio
