// How voices advance, and which parts of files the mix has to add meanwhile. A loop that has begun again:
//
//   | before the loop | loop       | ring       |
//                     ^    ^       ^    ^       ^
//                  from  place    to  ring  end of the file

#include <algorithm>
#include <cmath>

#include "engine/audio/voices.h"

namespace audio {

// ---- One voice moves on ------------------------------------------------------------------------

static void continue_fade(VoiceState& voice, int frames) {
  const double now = std::min<double>(frames, voice.fade_left);
  voice.gain += (voice.gain_to - voice.gain) * now / voice.fade_left;
  voice.fade_left -= now;
}

// Moves a voice on, and its ring. A loop that has come to its end leaves a new ring there, and begins again.
static void move_places(VoiceState& voice, Place further) {
  const Place end = file_end(voice);
  if (voice.ring) {
    *voice.ring += further;
    if (*voice.ring >= end) voice.ring.reset();
  }
  voice.place += further;
  const bool begins_again = voice.how.loop && voice.place >= voice.to;
  if (begins_again && voice.how.rings && voice.to < end) voice.ring = voice.place;
  voice.place = wrapped(voice);
}

static void move_on(VoiceState& voice, int frames) {
  move_places(voice, frames * voice.step);
  if (voice.fade_left > 0) continue_fade(voice, frames);
  const bool has_come_to_end = voice.place >= voice.to;  // never a loop, which has begun again by now
  const bool has_faded_out = voice.ends_with_fade && voice.fade_left <= 0;
  if (has_come_to_end || has_faded_out) voice.phase = Phase::free;
}

// ---- What is heard of it meanwhile -------------------------------------------------------------

static Loudness loudness(const VoiceState& voice) {
  constexpr double behind_plane = 300;  // pixels from listener to picture, so that no sound jumps from ear to ear
  double gain = voice.gain * group_gains[voice.how.group] * master_gain, pan = 0;
  if (const auto& at = voice.how.emitter) {
    double right = at->x - listener_x, down = at->y - listener_y;
    gain *= std::clamp((at->far - std::hypot(right, down)) / (at->far - at->near), 0., 1.);
    pan = right / std::hypot(right, down, behind_plane);
  }
  // The ear that is nearer to the sound keeps the full gain.
  return {static_cast<float>(gain * std::min(1., 1 - pan)), static_cast<float>(gain * std::min(1., 1 + pan))};
}

// What is heard of a voice in one chunk
struct Heard {
  Place place;                // where it begins
  std::optional<Place> ring;  // where its ring does
  Loudness before, after;     // at the beginning and at the end of the chunk
};

static void add_parts(std::size_t slot, const Heard& heard, std::vector<Part>& parts) {
  if (heard.before.silent() && heard.after.silent()) return;
  const VoiceState& voice = voices[slot];
  const File& file = files[voice.file];
  Part part{.stream = slot,
            .turn = voice.turn,
            .file = &file,
            .samples = file.samples.empty() ? nullptr : file.samples.data(),
            .place = heard.place,
            .step = voice.step,
            .from = voice.how.loop ? voice.from : 0,  // without a loop, all up to `to` is heard
            .to = voice.to,
            .loop = voice.how.loop,
            .one_channel = voice.how.emitter.has_value(),
            .before = heard.before,
            .after = heard.after};
  parts.push_back(part);
  if (!heard.ring) return;
  part.stream += most_voices;
  part.place = *heard.ring;
  part.from = voice.to;
  part.to = file_end(voice);
  part.loop = false;
  parts.push_back(part);
}

// Lets a voice that was stopped, paused or moved fade out from its old place, within one chunk.
static void fade_tail_out(std::size_t slot, std::vector<Part>& parts) {
  VoiceState& voice = voices[slot];
  if (!voice.tail) return;
  constexpr Loudness silence;
  add_parts(slot, {.place = *voice.tail, .ring = voice.ring, .before = voice.last_loudness, .after = silence}, parts);
  voice.last_loudness = silence;
  voice.tail.reset();
  if (voice.phase != Phase::paused) voice.ring.reset();  // that of a paused voice goes on after the pause
}

static void advance(std::size_t slot, int frames, std::vector<Part>& parts) {
  VoiceState& voice = voices[slot];
  const Place place = voice.place;
  if (place == 0) voice.last_loudness = loudness(voice);  // a sound's beginning is not faded in
  move_on(voice, frames);
  const Loudness now = loudness(voice);
  std::optional<Place> ring = voice.ring;  // read after `move_on`, as it may have begun in this chunk
  if (ring) *ring -= frames * voice.step;  // back to the chunk's beginning
  add_parts(slot, {.place = place, .ring = ring, .before = voice.last_loudness, .after = now}, parts);
  voice.last_loudness = now;
}

// ---- All voices --------------------------------------------------------------------------------

void advance_voices(int frames, std::vector<Part>& parts) {
  for (std::size_t slot = 0; slot < voices.size(); ++slot) {
    VoiceState& voice = voices[slot];
    if (voice.phase == Phase::free) continue;
    fade_tail_out(slot, parts);
    if (voice.phase == Phase::stopped) voice.phase = Phase::free;
    else if (voice.phase == Phase::playing) advance(slot, frames, parts);
  }
}

void advance_unheard(int frames) {
  static std::vector<Part> unheard;  // keeps its memory
  advance_voices(frames, unheard);
  unheard.clear();
}

std::array<std::uint32_t, most_voices> live_turns() {
  std::array<std::uint32_t, most_voices> turns{};
  for (std::size_t slot = 0; slot < voices.size(); ++slot)
    if (voices[slot].phase != Phase::free) turns[slot] = voices[slot].turn;
  return turns;
}

void forget_voices() {
  for (VoiceState& voice : voices) voice.phase = Phase::free;
  group_gains.fill(1);
  master_gain = 1;
}

}  // namespace audio
