// Prepares the sounds on a thread of its own, so that none has to be read from its file when it begins.

#include <algorithm>
#include <cmath>

#include "engine/audio/sounds.h"

namespace audio {

static constexpr double longest_effect = 8;              // seconds; a longer sound is streamed
static constexpr std::size_t effects_memory = 30 << 20;  // bytes; once they are full, other sounds are streamed too

// The samples of a whole file, packed for the memory
static std::vector<std::int16_t> decoded(const File& file, const SoundShape& shape) {
  std::vector<float> exact(shape.frames * shape.channels);
  SoundReader(path(file)).read(0, static_cast<int>(shape.frames), exact.data());
  std::vector<std::int16_t> samples(exact.size());
  std::transform(exact.begin(), exact.end(), samples.begin(), [](float sample) {
    return static_cast<std::int16_t>(std::lround(std::clamp(sample, -1.f, 1.f) * 32767));
  });
  return samples;
}

static std::size_t file_count() {
  Locked locked(voices_lock);
  return files.size();
}

// The reference stays valid without the lock: `files` only grows, and never moves its members.
static File& file_of(std::size_t number) {
  Locked locked(voices_lock);
  return files[number];
}

static SoundShape shape_of(std::size_t number) {
  Locked locked(voices_lock);
  return files[number].shape;
}

void load_sounds(const std::stop_token& stop) {
  constexpr std::size_t first = 1;  // number 0 is no sound
  const std::size_t count = file_count();
  for (std::size_t number = first; number < count && !stop.stop_requested(); ++number) read_header(file_of(number));
  std::size_t bytes_used = 0;
  for (std::size_t number = first; number < count && !stop.stop_requested(); ++number) {
    const SoundShape shape = shape_of(number);
    const std::size_t bytes = shape.frames * shape.channels * sizeof(std::int16_t);
    const bool too_long = shape.frames > longest_effect * shape.rate, has_room = bytes_used + bytes <= effects_memory;
    if (!bytes || too_long || !has_room) continue;
    bytes_used += bytes;
    std::vector<std::int16_t> samples = decoded(file_of(number), shape);
    Locked locked(voices_lock);
    files[number].samples = std::move(samples);
  }
}

}  // namespace audio
