#pragma once
// What the voices hand to the mix: the parts of sound files that are heard next.
//
// For each chunk, the mix calls `advance_voices`, which moves all voices on under the lock and tells which parts of
// which files are heard meanwhile. The mix reads and adds these samples afterwards, outside the lock. So the game never
// waits for a file, and the positions that it reads are exact.

#include <array>
#include <cstdint>
#include <vector>

#include "engine/audio/sounds.h"

namespace audio {

struct Loudness {
  float left = 0, right = 0;
  bool silent() const { return left == 0 && right == 0; }
};

// A place in a sound: frames times 2^32. A voice that runs at another speed than the mix may be between two frames.
using Place = std::int64_t;
inline constexpr Place one_frame = Place{1} << 32;

// What is heard of a sound in one chunk of the mix. A loop that has begun again may have two parts: the second is its
// ring, the end of the file that sounds on beside it.
//
//   | before the loop | loop | ring |
struct Part {
  std::size_t stream;           // the open file that serves it: the voice's slot, plus `most_voices` for a ring
  std::uint32_t turn;           // tells the voices apart that the slot has held
  const File* file;
  const std::int16_t* samples;  // nullptr: they have to be read from the file
  Place place, step;            // its first sample, and how far it advances in each frame of the mix
  Place from, to;               // the stretch of the file from which it is played
  bool loop;                    // begins the stretch again at its end; any other part is silent outside it
  bool one_channel;
  Loudness before, after;       // at the beginning and at the end of the chunk
};

inline constexpr int most_voices = 128;   // each has a slot, which it leaves to another one when it ends
inline constexpr int usual_rate = 48000;  // frames a second

// Set by playback.cpp, while no thread mixes
inline int mix_rate = usual_rate;
inline bool mix_advances_voices = false;  // false without an output: then `update` advances them, and nothing is heard

// Advances all voices by frames of the mix, and adds what is heard of them meanwhile to `parts`.
void advance_voices(int frames, std::vector<Part>& parts);
void advance_unheard(int frames);
// Which voice each slot holds, so that the mix can close the files of all others: its `turn`, or 0 if the slot is free
std::array<std::uint32_t, most_voices> live_turns();
void forget_voices();  // ends them, and resets the gains of their groups

}  // namespace audio
