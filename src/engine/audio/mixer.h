#pragma once
// Adds the voices to one stream of sound, a chunk at a time.

#include <array>
#include <memory>
#include <vector>

#include "engine/audio/inside.h"

namespace audio {

class Mixer {
 public:
  // Up to `sound_chunk` frames, stereo.
  void mix(float* chunk, int frames);

 private:
  struct Stream {
    std::uint32_t turn = 0;  // of the voice that it serves
    std::unique_ptr<SoundReader> reader;
  };

  void add(const Part& part, float* chunk, int frames);
  void fill_samples(const Part& part, int count);  // with the next frames of the part, which may go round a loop
  void read(const Part& part, std::int64_t from, int count, float* out);  // frames that follow each other in its file
  void limit(float* chunk, int frames);
  void close_files(const std::array<std::uint32_t, most_voices>& live);

  float squeeze_ = 1;  // what the mix is divided by
  std::vector<Part> parts_;
  std::vector<float> samples_;  // of the part that is being added, channels interleaved
  std::array<Stream, 2 * most_voices> streams_;  // the open files: one for each voice, and then one for each ring
};

}  // namespace audio
