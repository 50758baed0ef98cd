// What the game can do with voices, see audio.h.

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/audio/voices.h"
#include "engine/files.h"

namespace audio {

// ---- Finding voices ----------------------------------------------------------------------------

static VoiceState* find(Voice voice) {
  if (!voice || voice.number >= voices.size()) return nullptr;
  VoiceState& found = voices[voice.number];
  return found.lasts() && found.turn == voice.turn ? &found : nullptr;
}

// These call `change`, one of the functions of the next section, for each voice that has not ended. The values are its
// other arguments: `with(voice, start_fade, gain, ms)`
template <class Change, class... Values>
static void with(Voice voice, Change change, const Values&... values) {
  Locked locked(voices_lock);
  if (VoiceState* found = find(voice)) change(*found, values...);
}
template <class Change, class... Values>
static void with_all(Change change, const Values&... values) {
  Locked locked(voices_lock);
  for (VoiceState& voice : voices)
    if (voice.lasts()) change(voice, values...);
}
template <class Change, class... Values>
static void with_all_of(Sound sound, Change change, const Values&... values) {
  with_all([&](VoiceState& voice) {
    if (voice.file == sound.number()) change(voice, values...);
  });
}

// ---- Changing one voice ------------------------------------------------------------------------

static Place whole_frame(const VoiceState& voice, double seconds) {
  return std::llround(std::max(0., seconds) * shape(voice).rate) * one_frame;
}
// A voice at its file's own speed stays on whole frames: between them it would sound dull.
static Place to_place(const VoiceState& voice, double seconds) {
  if (voice.step == one_frame) return whole_frame(voice, seconds);
  return std::llround(std::max(0., seconds) * shape(voice).rate * one_frame);
}

static void set_step(VoiceState& voice, double pitch) {
  voice.step = std::llround(std::clamp(pitch, 0.01, 16.) * shape(voice).rate / mix_rate * one_frame);
}

// Lets the voice fade out from where it is, because it would click if it were cut off. Called before it stops, rests or
// jumps.
static void leave_tail(VoiceState& voice) {
  if (!voice.tail && voice.phase != Phase::paused) voice.tail = voice.place;
}

static void jump(VoiceState& voice, Place place) {
  if (place == voice.place) return;
  leave_tail(voice);
  voice.place = place;
}

// Sets the part of the file that is played: the loop, or all up to an earlier end.
static void set_range(VoiceState& voice, double from, double to) {
  const Place end = file_end(voice);
  voice.from = whole_frame(voice, from);
  voice.to = to > 0 ? std::min(whole_frame(voice, to), end) : end;
  if (voice.from < voice.to) return;
  complain(files[voice.file], "the loop lies outside the sound");
  voice.from = 0;
  voice.to = end;
}

static void start_fade(VoiceState& voice, double gain, double ms) {
  voice.gain_to = gain;
  voice.fade_left = ms * mix_rate / 1000;
  if (voice.fade_left < 1) voice.gain = gain;
}

static void end(VoiceState& voice, double fade_ms) {
  if (fade_ms > 0 && voice.phase != Phase::paused) {
    start_fade(voice, 0, fade_ms);
    voice.ends_with_fade = true;
  } else {
    leave_tail(voice);
    voice.phase = Phase::stopped;
  }
}

static void pause_playing(VoiceState& voice) {
  leave_tail(voice);
  voice.phase = Phase::paused;
}
static void play_on(VoiceState& voice) { voice.phase = Phase::playing; }

// ---- Starting a voice --------------------------------------------------------------------------

// A free slot or, when voices run out, that of the oldest effect of the lowest priority, which is cut off without a
// tail. nullptr if all voices have a higher priority than the new one.
static VoiceState* slot_for(const Start& how) {
  VoiceState* weakest = nullptr;
  for (VoiceState& voice : voices) {
    if (voice.phase == Phase::free) return &voice;
    if (voice.how.group != effects || voice.how.priority > how.priority) continue;
    auto rank = [](const VoiceState& v) { return std::pair(v.how.priority, v.order); };
    if (!weakest || rank(voice) < rank(*weakest)) weakest = &voice;
  }
  return weakest;
}

Voice start(Sound sound, const Start& how) {
  static std::uint64_t started = 0;  // voices so far
  Locked locked(voices_lock);
  const File& file = file_to_play(sound);
  VoiceState* slot = file.shape.frames ? slot_for(how) : nullptr;
  if (!slot) return {};
  *slot = {.turn = slot->turn + 1, .order = ++started, .file = sound.number(), .how = how};
  slot->phase = how.paused ? Phase::paused : Phase::playing;
  slot->gain = slot->gain_to = how.gain;
  set_range(*slot, how.from, how.to);
  set_step(*slot, how.pitch);
  slot->place = to_place(*slot, how.offset);
  slot->place = wrapped(*slot);  // an offset behind the loop's end counts on from its beginning
  return {static_cast<std::uint32_t>(slot - voices.data()), slot->turn};
}

AtOnce::AtOnce() { voices_lock.lock(); }
AtOnce::~AtOnce() { voices_lock.unlock(); }

// ---- One voice ---------------------------------------------------------------------------------

// Reads a field of a voice, which is 0 once the voice has ended.
template <class Value>
static Value read(Voice voice, Value VoiceState::*field) {
  Locked locked(voices_lock);
  const VoiceState* found = find(voice);
  return found ? found->*field : Value{};
}
bool playing(Voice voice) { return read(voice, &VoiceState::phase) != Phase::free; }
bool paused(Voice voice) { return read(voice, &VoiceState::phase) == Phase::paused; }
double gain(Voice voice) { return read(voice, &VoiceState::gain); }
Sound sound(Voice voice) { return Sound(read(voice, &VoiceState::file)); }
double position(Voice voice) {
  Locked locked(voices_lock);
  const VoiceState* found = find(voice);
  return found ? double(found->place) / one_frame / shape(*found).rate : 0;
}

void stop(Voice voice, double fade_ms) { with(voice, end, fade_ms); }
void pause(Voice voice) { with(voice, pause_playing); }
void resume(Voice voice) { with(voice, play_on); }
void fade(Voice voice, double gain, double ms) { with(voice, start_fade, gain, ms); }
void set_pitch(Voice voice, double pitch) { with(voice, set_step, pitch); }
void set_position(Voice voice, double seconds) {
  with(voice, [&](VoiceState& found) { jump(found, to_place(found, seconds)); });
}
void set_loop(Voice voice, double from, double to) {
  with(voice, [&](VoiceState& found) {
    set_range(found, from, to);
    jump(found, wrapped(found));
  });
}
void move(Voice voice, const Emitter& emitter) {
  with(voice, [&](VoiceState& found) { found.how.emitter = emitter; });
}

// ---- All voices of a sound ---------------------------------------------------------------------

bool playing(Sound sound) {
  Locked locked(voices_lock);
  return std::ranges::any_of(voices, [&](const VoiceState& v) { return v.lasts() && v.file == sound.number(); });
}
void stop(Sound sound, double fade_ms) { with_all_of(sound, end, fade_ms); }
void pause(Sound sound) { with_all_of(sound, pause_playing); }
void resume(Sound sound) { with_all_of(sound, play_on); }
void fade(Sound sound, double gain, double ms) { with_all_of(sound, start_fade, gain, ms); }

// ---- All voices --------------------------------------------------------------------------------

void stop_all() { with_all(end, 0); }
void pause_all() { with_all(pause_playing); }
void resume_all() { with_all(play_on); }
void set_group_gain(Group group, double gain) {
  Locked locked(voices_lock);
  group_gains[group] = gain;
}
void set_master_gain(double gain) {
  Locked locked(voices_lock);
  master_gain = gain;
}
void set_listener(double x, double y) {
  Locked locked(voices_lock);
  listener_x = x;
  listener_y = y;
}

void update(double ms) {
  Locked locked(voices_lock);
  if (!mix_advances_voices) advance_unheard(static_cast<int>(std::lround(ms * mix_rate / 1000)));
  for (const std::string& complaint : complaints) log_fault(complaint);
  complaints.clear();
}

}  // namespace audio
