#pragma once
// What the voices (audio.cpp) and the mix of them (mix.cpp) share.
//
// The mix asks `take` what to play next. `take` advances all voices under the lock, without reading
// samples; the mix fetches and adds them afterwards, outside the lock. So the game never waits for a
// file, and the positions that it reads are exact.

#include <array>
#include <deque>
#include <mutex>

#include "engine/audio.h"
#include "engine/audio/sound_file.h"

namespace audio {

struct File {
  std::string name;
  bool exists = false, known = false, complained = false;
  SoundShape shape;
  std::vector<std::string> notes;
  std::vector<std::int16_t> samples;  // of an effect, once it has been decoded
};

struct Loudness {
  float left = 0, right = 0;
  bool silent() const { return left == 0 && right == 0; }
};

using Place = std::int64_t;  // a place in a sound: frames times 2^32
inline constexpr Place one_frame = Place{1} << 32;

// A stretch of a sound in one chunk of the mix.
struct Part {
  std::size_t slot;             // of the voice; `most_voices` higher for what sounds on behind its loop
  std::uint32_t turn;           // tells the voices apart that the slot has held
  const File* file;
  const std::int16_t* samples;  // nullptr: they have to be read from the file
  Place place, step;            // its first sample, and how far it advances in each frame of the mix
  Place from, to;               // the loop, or, without one, the stretch outside which it is silent
  bool loop, one_channel;
  Loudness begin, end;          // at both ends of the chunk
};

inline std::recursive_mutex lock;
inline std::vector<std::string> complaints;  // for the log, which only the main thread writes
using Locked = std::lock_guard<std::recursive_mutex>;

inline constexpr int most_voices = 128;
inline int rate = 48000;
inline bool moves_by_itself = false;  // the audio thread, or `render`, moves the voices on

inline std::deque<File> files{File{}};  // by the sound's number; number 0 is no sound
std::filesystem::path path(const File& file);
void look_into(File& file);  // finds out its length and comments, once

// Advances all voices by frames of the mix, and adds what is heard of them meanwhile to `parts`.
void take(int frames, std::vector<Part>& parts);
void take(int frames);  // advances them without a mix
std::array<std::uint32_t, most_voices> live_turns();  // of the voice in each slot; 0: the slot is free
void forget_voices();  // ends them, and resets the gains of their groups

}  // namespace audio
