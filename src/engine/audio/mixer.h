#pragma once
// Adds the voices to one stream of sound, a chunk at a time. parts.h explains parts, places, turns and rings.

#include <array>
#include <memory>
#include <vector>

#include "engine/audio/parts.h"

namespace audio {

class Mixer {
 public:
  void mix(float* chunk, int frames);  // fills a chunk with up to `sound_chunk` frames, stereo

 private:
  struct Stream {
    std::uint32_t turn = 0;  // of the voice that it serves
    std::unique_ptr<SoundReader> reader;
  };

  void add(const Part& part, float* chunk, int frames);
  void fill_samples(const Part& part, int count);  // with the next frames of the part, which may go round a loop
  // Writes frames that follow each other in the part's file to `out`.
  void read(const Part& part, std::int64_t from, int count, float* out);
  void limit(float* chunk, int frames);
  // Closes the files of voices that have ended. `live` is what `live_turns` returns.
  void close_files(const std::array<std::uint32_t, most_voices>& live);

  float squeeze_ = 1;  // what the mix is divided by
  std::vector<Part> parts_;
  std::vector<float> samples_;  // of the part that is being added, channels interleaved
  // The open files: one for each voice, and then one for each voice's ring, see `Part`
  std::array<Stream, 2 * most_voices> streams_;
};

}  // namespace audio
