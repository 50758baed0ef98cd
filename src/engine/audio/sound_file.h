#pragma once
// Sound files: how long they are, and their samples from any place on.

#include <cstdint>
#include <filesystem>
#include <memory>
#include <string>
#include <vector>

struct SoundShape {
  int rate = 0;             // frames a second
  int channels = 0;         // one or two
  std::int64_t frames = 0;  // 0: it cannot be played
};

class SoundReader {
 public:
  explicit SoundReader(const std::filesystem::path& file);
  ~SoundReader();

  const SoundShape& shape() const { return shape_; }
  std::vector<std::string> notes() const;  // "KEY=text"

  // Writes `count` frames from `from` on, channels interleaved: silence outside the sound, nothing if it
  // cannot be played. The last few thousand frames stay decoded, so that places nearby are read fast.
  void read(std::int64_t from, int count, float* out);

  // How often this thread has read from a sound file. The game's thread should not: a benchmark counts it.
  static std::int64_t reads_here();

 private:
  void seek(std::int64_t frame);  // begins an empty window there
  void decode_more();             // adds the next frames to the window
  std::int64_t window_to() const { return window_from_ + static_cast<std::int64_t>(window_.size()) / shape_.channels; }

  struct Decoder;
  std::unique_ptr<Decoder> decoder_;
  SoundShape shape_;
  std::vector<float> window_;  // the decoded frames from `window_from_` up to `window_to`
  std::int64_t window_from_ = 0;
};
