// What the game can do with voices, see audio.h.

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/audio/voices.h"
#include "engine/files.h"

namespace audio {

static std::uint64_t started = 0;  // voices so far

// ---- Finding voices ----------------------------------------------------------------------------

static Playing* find(Voice voice) {
  if (!voice || voice.number >= voices.size()) return nullptr;
  Playing& found = voices[voice.number];
  return found.lasts() && found.turn == voice.turn ? &found : nullptr;
}

// Calls `act` for a voice, unless it has ended.
template <class Do>
static void with(Voice voice, Do act) {
  Locked locked(voices_lock);
  if (Playing* found = find(voice)) act(*found);
}
template <class Do>
static void with_all(Do act) {
  Locked locked(voices_lock);
  for (Playing& voice : voices)
    if (voice.lasts()) act(voice);
}
template <class Do>
static void with_all(Sound sound, Do act) {
  with_all([&](Playing& voice) {
    if (voice.file == sound.number()) act(voice);
  });
}

// ---- Changing one voice ------------------------------------------------------------------------

static Place whole_frame(const Playing& voice, double seconds) {
  return std::llround(std::max(0., seconds) * shape(voice).rate) * one_frame;
}
// A voice at its file's own speed stays on whole frames: between them it would sound dull.
static Place to_place(const Playing& voice, double seconds) {
  if (voice.step == one_frame) return whole_frame(voice, seconds);
  return std::llround(std::max(0., seconds) * shape(voice).rate * one_frame);
}

static void set_step(Playing& voice, double pitch) {
  voice.step = std::llround(std::clamp(pitch, 0.01, 16.) * shape(voice).rate / rate * one_frame);
}

// Lets the voice fade out from where it is, because it would click if it were cut off. Called before it stops, rests or
// jumps.
static void leave_tail(Playing& voice) {
  if (!voice.tail && voice.phase != Phase::paused) voice.tail = voice.place;
}

static void jump(Playing& voice, Place place) {
  if (place == voice.place) return;
  leave_tail(voice);
  voice.place = place;
}

// Sets the part of the file that is played: the loop, or all up to an earlier end.
static void set_range(Playing& voice, double from, double to) {
  const Place end = file_end(voice);
  voice.from = whole_frame(voice, from);
  voice.to = to > 0 ? std::min(whole_frame(voice, to), end) : end;
  if (voice.from < voice.to) return;
  complain(files[voice.file], "the loop lies outside the sound");
  voice.from = 0;
  voice.to = end;
}

static void start_fade(Playing& voice, double gain, double ms) {
  voice.gain_to = gain;
  voice.fade_left = ms * rate / 1000;
  if (voice.fade_left < 1) voice.gain = gain;
}

static void end(Playing& voice, double fade_ms) {
  if (fade_ms > 0 && voice.phase != Phase::paused) {
    start_fade(voice, 0, fade_ms);
    voice.ends_with_fade = true;
  } else {
    leave_tail(voice);
    voice.phase = Phase::stopped;
  }
}

static void pause_playing(Playing& voice) {
  leave_tail(voice);
  voice.phase = Phase::paused;
}

// ---- Starting a voice --------------------------------------------------------------------------

// A free slot or, when voices run out, that of the oldest effect of the lowest priority. nullptr if all voices have a
// higher priority than the new one.
static Playing* slot_for(const Start& how) {
  Playing* weakest = nullptr;
  for (Playing& voice : voices) {
    if (voice.phase == Phase::free) return &voice;
    if (voice.how.group != effects || voice.how.priority > how.priority) continue;
    auto rank = [](const Playing& v) { return std::pair(v.how.priority, v.order); };
    if (!weakest || rank(voice) < rank(*weakest)) weakest = &voice;
  }
  return weakest;
}

Voice start(Sound sound, const Start& how) {
  Locked locked(voices_lock);
  const File& file = file_to_play(sound);
  Playing* slot = file.shape.frames ? slot_for(how) : nullptr;
  if (!slot) return {};
  Playing fresh;
  fresh.turn = slot->turn + 1;
  fresh.order = ++started;
  fresh.file = sound.number();
  fresh.how = how;
  fresh.phase = how.paused ? Phase::paused : Phase::playing;
  fresh.gain = fresh.gain_to = how.gain;
  *slot = fresh;
  set_range(*slot, how.from, how.to);
  set_step(*slot, how.pitch);
  slot->place = to_place(*slot, how.offset);
  slot->place = wrapped(*slot);  // an offset behind the loop's end counts on from its beginning
  return {static_cast<std::uint32_t>(slot - voices.data()), slot->turn};
}

// ---- One voice, a sound's voices, and all of them ----------------------------------------------

AtOnce::AtOnce() { voices_lock.lock(); }
AtOnce::~AtOnce() { voices_lock.unlock(); }

bool playing(Voice voice) {
  Locked locked(voices_lock);
  return find(voice);
}
bool paused(Voice voice) {
  Locked locked(voices_lock);
  Playing* found = find(voice);
  return found && found->phase == Phase::paused;
}
double position(Voice voice) {
  Locked locked(voices_lock);
  Playing* found = find(voice);
  return found ? double(found->place) / one_frame / shape(*found).rate : 0;
}
double gain(Voice voice) {
  Locked locked(voices_lock);
  Playing* found = find(voice);
  return found ? found->gain : 0;
}
Sound sound(Voice voice) {
  Locked locked(voices_lock);
  Playing* found = find(voice);
  return found ? Sound(found->file) : Sound();
}

void stop(Voice voice, double fade_ms) {
  with(voice, [&](Playing& found) { end(found, fade_ms); });
}
void pause(Voice voice) { with(voice, &pause_playing); }
void resume(Voice voice) {
  with(voice, [](Playing& found) { found.phase = Phase::playing; });
}
void fade(Voice voice, double gain, double ms) {
  with(voice, [&](Playing& found) { start_fade(found, gain, ms); });
}
void set_pitch(Voice voice, double pitch) {
  with(voice, [&](Playing& found) { set_step(found, pitch); });
}
void set_position(Voice voice, double seconds) {
  with(voice, [&](Playing& found) { jump(found, to_place(found, seconds)); });
}
void set_loop(Voice voice, double from, double to) {
  with(voice, [&](Playing& found) {
    set_range(found, from, to);
    jump(found, wrapped(found));
  });
}
void move(Voice voice, const Emitter& emitter) {
  with(voice, [&](Playing& found) { found.how.emitter = emitter; });
}

bool playing(Sound sound) {
  bool any = false;
  with_all(sound, [&](Playing&) { any = true; });
  return any;
}
void stop(Sound sound, double fade_ms) {
  with_all(sound, [&](Playing& voice) { end(voice, fade_ms); });
}
void pause(Sound sound) { with_all(sound, &pause_playing); }
void resume(Sound sound) {
  with_all(sound, [](Playing& voice) { voice.phase = Phase::playing; });
}
void fade(Sound sound, double gain, double ms) {
  with_all(sound, [&](Playing& voice) { start_fade(voice, gain, ms); });
}

void stop_all() {
  with_all([](Playing& voice) { end(voice, 0); });
}
void pause_all() { with_all(&pause_playing); }
void resume_all() {
  with_all([](Playing& voice) { voice.phase = Phase::playing; });
}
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
  if (!mix_advances_voices) advance_unheard(static_cast<int>(std::lround(ms * rate / 1000)));
  for (const std::string& complaint : complaints) log_line(complaint);
  complaints.clear();
}

}  // namespace audio
