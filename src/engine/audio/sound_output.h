#pragma once
// Where the mixed sound goes: the system's device, or memory.

#include <memory>

inline constexpr int sound_chunk = 256;  // frames that are mixed and handed over at once

class SoundOutput {
 public:
  static std::unique_ptr<SoundOutput> to_device(int rate);  // nothing while there is none
  static std::unique_ptr<SoundOutput> to_memory(int rate);
  ~SoundOutput();

  void add(const float* chunk, int frames);  // stereo
  int waiting() const;           // chunks that were added and have not been played
  int most() const { return most_; }  // more than so many waiting only make it late
  bool lost() const;                  // the device is gone

  void render(float* out, int frames);  // of one to memory: what is heard next

 private:
  struct Inside;
  explicit SoundOutput(std::unique_ptr<Inside> inside);
  std::unique_ptr<Inside> inside_;
  int most_ = 0;
};
