#pragma once
// Where the mixed sound goes: the system's device, or memory.

#include <memory>

inline constexpr int sound_chunk = 256;  // frames that are mixed and handed over at once

class SoundOutput {
 public:
  static std::unique_ptr<SoundOutput> to_device(int rate);  // nullptr if there is none
  static std::unique_ptr<SoundOutput> to_memory(int rate);
  ~SoundOutput();

  void add(const float* chunk, int frames);  // stereo
  int waiting() const;                       // chunks that were added and have not been played
  int most_waiting() const;                  // more of them would only delay the sound
  bool lost() const;                         // the device is gone

  void render(float* out, int frames);  // what is heard next, from an output to memory

 private:
  struct Inside;
  explicit SoundOutput(std::unique_ptr<Inside> inside);
  std::unique_ptr<Inside> inside_;
};
