#pragma once
// What the sounds (sounds.cpp, loading.cpp), the voices (voices.h) and their mix (mixer.cpp, playback.cpp) share.
//
// For each chunk, the mix calls `advance_voices`, which moves all voices on under the lock and tells which parts of
// which files are heard meanwhile. The mix reads and adds these samples afterwards, outside the lock. So the game never
// waits for a file, and the positions that it reads are exact.

#include <array>
#include <deque>
#include <mutex>
#include <stop_token>

#include "engine/audio.h"
#include "engine/audio/sound_file.h"

namespace audio {

struct File {
  std::string name;
  bool exists = false;
  bool has_header = false;  // `shape` and `notes` are read
  bool complained = false;  // one complaint a file is enough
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

// What is heard of a sound in one chunk of the mix. A loop that has begun again may have two parts: the second is its
// ring, the end of the file that sounds on beside it.
struct Part {
  std::size_t stream;            // the open file that serves it: the voice's slot, plus `most_voices` for a ring
  std::uint32_t turn;            // tells the voices apart that the slot has held
  const File* file;
  const std::int16_t* samples;   // nullptr: they have to be read from the file
  Place place, step;             // its first sample, and how far it advances in each frame of the mix
  Place window_from, window_to;  // the stretch of the file from which it is played
  bool loop;                     // begins the window again at its end; any other part is silent outside the window
  bool one_channel;
  Loudness before, after;        // at the beginning and at the end of the chunk
};

inline constexpr int most_voices = 128;

// Set by playback.cpp, while no thread mixes
inline int rate = 48000;                  // frames a second
inline bool mix_advances_voices = false;  // false without an output: then `update` advances them, and nothing is heard

// Guards all that follows, and the voices. A function that holds it may call another one that takes it, too.
inline std::recursive_mutex voices_lock;
using Locked = std::lock_guard<std::recursive_mutex>;

inline std::vector<std::string> complaints;  // for the log, which only the main thread writes
inline std::deque<File> files{File{}};       // by the sound's number; number 0 is no sound
std::filesystem::path path(const File& file);
void read_header(File& file);     // finds out its length and comments, once
File& file_to_play(Sound sound);  // reads its header, and complains if it is missing
void complain(File& file, const char* fault);
// Reads the headers of all sound files, then decodes the short ones, as many as there is memory for.
void load_sounds(const std::stop_token& stop);

// Advances all voices by frames of the mix, and adds what is heard of them meanwhile to `parts`.
void advance_voices(int frames, std::vector<Part>& parts);
void advance_unheard(int frames);
// Which voice each slot holds, so that the mix can close the files of all others: its `turn`, or 0 if the slot is free
std::array<std::uint32_t, most_voices> live_turns();
void forget_voices();  // ends them, and resets the gains of their groups

}  // namespace audio
