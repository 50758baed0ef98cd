#pragma once
// The target of the mixed sound: the system's device, or memory.

#include <memory>

inline constexpr int sound_chunk = 256;  // frames that are mixed and handed over at once

class SoundOutput {
 public:
  static std::unique_ptr<SoundOutput> to_device(int frames_a_second);  // nullptr if there is none
  static std::unique_ptr<SoundOutput> to_memory(int frames_a_second);
  virtual ~SoundOutput() = default;

  virtual void add(const float* chunk, int frames) = 0;  // stereo
  virtual int waiting() const = 0;                       // chunks that were added and have not been played
  virtual int enough_to_start() const = 0;               // with fewer waiting, it does not begin to play
  int most_waiting() const { return enough_to_start() + 1; }  // more of them would only delay the sound
  virtual bool lost() const = 0;                              // the device is gone

  virtual void render(float* out, int frames) = 0;  // what is heard next, from an output to memory
};
