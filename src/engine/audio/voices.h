#pragma once
// The state of all voices. audio.cpp changes it as the game asks, advance.cpp as time goes by. `voices_lock` guards it.

#include <array>
#include <optional>

#include "engine/audio/parts.h"

namespace audio {

// What a slot holds. Of a stopped voice, only the tail is still to be heard.
enum class Phase { free, playing, paused, stopped };

// One voice. Two things may still be heard beside it:
// - Its tail. A voice would click if it were cut off. So when it is stopped, paused or moved, the next chunk fades out
//   from the old place, while the voice itself has ended, rests, or plays at its new place.
// - Its ring. When a loop begins again, what follows the loop's end in the file may sound on once, see `Start::rings`.
struct VoiceState {
  std::uint32_t turn = 0;  // counts the slot's voices: a handle of an earlier one is void
  Phase phase = Phase::free;
  std::uint64_t order = 0;  // higher for a voice that started later
  int file = 0;
  Start how;
  Place place = 0, step = one_frame;  // where it is, and how far it advances in each frame of the mix
  Place from = 0, to = 0;             // where its loop begins, and where the loop or the voice ends
  double gain = 1, gain_to = 1;
  double fade_left = 0;  // frames of the mix until `gain` has come to `gain_to`
  bool ends_with_fade = false;
  Loudness last_loudness;     // at the end of the last chunk
  std::optional<Place> tail;  // where it was cut off
  std::optional<Place> ring;  // how far its ring has come
  bool lasts() const { return phase == Phase::playing || phase == Phase::paused; }
};

inline std::array<VoiceState, most_voices> voices;
inline std::array<double, 4> group_gains{1, 1, 1, 1};  // by Group, which begins at 1
inline double master_gain = 1;
inline double listener_x = 0, listener_y = 0;

inline const SoundShape& shape(const VoiceState& voice) { return files[voice.file].shape; }
inline Place file_end(const VoiceState& voice) { return shape(voice).frames * one_frame; }

// The voice's place, taken back into its loop.
inline Place wrapped(const VoiceState& voice) {
  if (!voice.how.loop || voice.place < voice.to) return voice.place;
  return voice.from + (voice.place - voice.from) % (voice.to - voice.from);
}

}  // namespace audio
