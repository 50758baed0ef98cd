#pragma once
// What the voices (audio.cpp) and the mix of them (mix.cpp) share.
//
// The mix asks `take` what to play next. That moves all voices on, by sums alone and under the lock;
// the samples are fetched and added up afterwards, outside it. So the game never waits for a file, and
// what it reads of a voice is exact.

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
};

using Place = std::int64_t;  // in a sound: frames, times 2^32
inline constexpr Place one_frame = Place{1} << 32;

// A stretch of a sound in one chunk of the mix.
struct Part {
  std::size_t slot;
  std::uint32_t turn;
  const File* file;
  const std::int16_t* samples;
  Place place, step;
  Place from, to;  // it goes from `to` on at `from`; or is silent before and behind, without a loop
  bool loop, one_channel;
  Loudness begin, end;
};

inline std::recursive_mutex lock;
inline std::vector<std::string> complaints;  // for the log, which only the main thread writes
using Locked = std::lock_guard<std::recursive_mutex>;

inline constexpr int most_voices = 128;
inline int rate = 48000;
inline bool moves_by_itself = false;  // the audio thread, or `render`, moves the voices on

inline std::deque<File> files{File{}};  // by the sound's number; the first is none
std::filesystem::path path(const File& file);
void look_into(File& file);  // its length is known from then on

// Moves all voices on by frames of the mix, and tells what is heard of them meanwhile.
void take(int frames, std::vector<Part>& parts);
void take(int frames);  // when nobody listens
std::array<std::uint32_t, most_voices> live_turns();  // of each slot; 0: nobody sounds there
void forget_voices();  // and how loud their groups were

}  // namespace audio
