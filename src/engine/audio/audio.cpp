// The voices: where each one is, how loud, and which parts of files the mix has to add next.

#include <algorithm>
#include <array>
#include <cmath>
#include <utility>

#include "engine/audio/inside.h"
#include "engine/files.h"

namespace audio {

constexpr double behind_plane = 300;  // pixels from listener to picture, so that no sound jumps from ear to ear

// One voice. Two things may still be heard beside it:
// - Its tail. A voice would click if it were cut off. So when it is stopped, paused or moved, the next chunk fades out
//   from the old place, while the voice itself has ended, rests, or plays at its new place.
// - Its ring. When a loop begins again, what follows the loop's end in the file may sound on once, see `Start::rings`.
struct Playing {
  std::uint32_t turn = 0;  // counts the slot's voices: a handle of an earlier one is void
  bool live = false;       // false: the slot is free
  bool stopped = false;    // only its tail is still to be heard
  bool paused = false;
  std::uint64_t order = 0;  // higher for a voice that started later
  int file = 0;
  Start how;
  Place place = 0, step = one_frame;  // where it is, and how far it advances in each frame of the mix
  Place from = 0, to = 0;             // where its loop begins, and where the loop or the voice ends
  double gain = 1, gain_to = 1;
  double fade_left = 0;  // frames of the mix until `gain` has come to `gain_to`
  bool ends_with_fade = false;
  Loudness heard;             // at the end of the last chunk
  std::optional<Place> tail;  // where it was cut off
  std::optional<Place> ring;  // how far its ring has come
};

static std::array<Playing, most_voices> voices;
static std::uint64_t started = 0;
static std::array<double, 4> group_gains{1, 1, 1, 1};  // by Group, which begins at 1
static double master_gain = 1;
static double listener_x = 0, listener_y = 0;

// ---- How voices advance ------------------------------------------------------------------------

static Playing* find(Voice voice) {
  if (!voice || voice.number >= voices.size()) return nullptr;
  Playing& found = voices[voice.number];
  return found.live && !found.stopped && found.turn == voice.turn ? &found : nullptr;
}

// Calls `act` for a voice, unless it has ended.
template <class Do>
static void with(Voice voice, Do act) {
  Locked locked(lock);
  if (Playing* found = find(voice)) act(*found);
}
template <class Do>
static void with_all(Do act) {
  Locked locked(lock);
  for (Playing& voice : voices)
    if (voice.live && !voice.stopped) act(voice);
}
template <class Do>
static void with_all(Sound sound, Do act) {
  with_all([&](Playing& voice) {
    if (voice.file == sound.number()) act(voice);
  });
}

static const SoundShape& shape(const Playing& voice) { return files[voice.file].shape; }
static Place file_end(const Playing& voice) { return shape(voice).frames * one_frame; }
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

static void leave_tail(Playing& voice) {
  if (!voice.tail && !voice.paused) voice.tail = voice.place;
}

static void jump(Playing& voice, Place place) {
  if (place == voice.place) return;
  leave_tail(voice);
  voice.place = place;
}

// The voice's place, taken back into its loop.
static Place wrapped(const Playing& voice) {
  if (!voice.how.loop || voice.place < voice.to) return voice.place;
  return voice.from + (voice.place - voice.from) % (voice.to - voice.from);
}

static void set_window(Playing& voice, double from, double to) {
  Place end = file_end(voice);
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
  if (fade_ms > 0 && !voice.paused) {
    start_fade(voice, 0, fade_ms);
    voice.ends_with_fade = true;
  } else {
    leave_tail(voice);
    voice.stopped = true;
  }
}

static void pause_playing(Playing& voice) {
  leave_tail(voice);
  voice.paused = true;
}

static Loudness loudness(const Playing& voice) {
  double gain = voice.gain * group_gains[voice.how.group] * master_gain, pan = 0;
  if (const auto& at = voice.how.emitter) {
    double right = at->x - listener_x, down = at->y - listener_y;
    gain *= std::clamp((at->far - std::hypot(right, down)) / (at->far - at->near), 0., 1.);
    pan = right / std::hypot(right, down, behind_plane);
  }
  return {static_cast<float>(gain * std::min(1., 1 - pan)), static_cast<float>(gain * std::min(1., 1 + pan))};
}

static void continue_fade(Playing& voice, int frames) {
  if (voice.fade_left <= 0) return;
  const double now = std::min<double>(frames, voice.fade_left);
  voice.gain += (voice.gain_to - voice.gain) * now / voice.fade_left;
  voice.fade_left -= now;
}

static void move_on(Playing& voice, int frames) {
  const Place further = frames * voice.step, end = file_end(voice);
  if (voice.ring) {
    *voice.ring += further;
    if (*voice.ring >= end) voice.ring.reset();
  }
  const bool can_ring = voice.how.loop && voice.how.rings && voice.to < end;
  if (can_ring && voice.place + further >= voice.to) voice.ring = voice.place + further;
  voice.place += further;
  voice.place = wrapped(voice);
  continue_fade(voice, frames);
  const bool faded = voice.ends_with_fade && voice.fade_left <= 0;
  if (voice.place >= voice.to || faded) voice.live = false;
}

// Adds what is heard of a voice in one chunk, from a place on, and of its ring.
static void add_parts(std::size_t slot, Place place, const std::optional<Place>& ring, Loudness before,
                      Loudness after, std::vector<Part>& parts) {
  if (before.silent() && after.silent()) return;
  const Playing& voice = voices[slot];
  const File& file = files[voice.file];
  Part part{.stream = slot,
            .turn = voice.turn,
            .file = &file,
            .samples = file.samples.empty() ? nullptr : file.samples.data(),
            .place = place,
            .step = voice.step,
            .window_from = voice.how.loop ? voice.from : 0,
            .window_to = voice.to,
            .loop = voice.how.loop,
            .one_channel = voice.how.emitter.has_value(),
            .before = before,
            .after = after};
  parts.push_back(part);
  if (!ring) return;
  part.stream += most_voices;
  part.place = *ring;
  part.window_from = voice.to;
  part.window_to = file_end(voice);
  part.loop = false;
  parts.push_back(part);
}

static void fade_tail_out(std::size_t slot, std::vector<Part>& parts) {
  Playing& voice = voices[slot];
  if (!voice.tail) return;
  add_parts(slot, *voice.tail, voice.ring, voice.heard, {}, parts);
  voice.heard = {};
  voice.tail.reset();
  if (!voice.paused) voice.ring.reset();
}

static void advance(std::size_t slot, int frames, std::vector<Part>& parts) {
  Playing& voice = voices[slot];
  const Place place = voice.place;
  if (place == 0) voice.heard = loudness(voice);  // a sound's beginning is not faded in
  move_on(voice, frames);
  const Loudness now = loudness(voice);
  std::optional<Place> ring = voice.ring;
  if (ring) *ring -= frames * voice.step;  // where it was when the chunk began
  add_parts(slot, place, ring, voice.heard, now, parts);
  voice.heard = now;
}

void advance_voices(int frames, std::vector<Part>& parts) {
  for (std::size_t slot = 0; slot < voices.size(); ++slot) {
    Playing& voice = voices[slot];
    if (!voice.live) continue;
    fade_tail_out(slot, parts);
    if (voice.stopped) voice.live = false;
    else if (!voice.paused) advance(slot, frames, parts);
  }
}

void advance_unheard(int frames) {
  static std::vector<Part> unheard;
  advance_voices(frames, unheard);
  unheard.clear();
}

std::array<std::uint32_t, most_voices> live_turns() {
  std::array<std::uint32_t, most_voices> turns;
  std::transform(voices.begin(), voices.end(), turns.begin(), [](const Playing& v) { return v.live ? v.turn : 0; });
  return turns;
}

void forget_voices() {
  for (Playing& voice : voices) voice.live = false;
  group_gains.fill(1);
  master_gain = 1;
}

// ---- Voices, see audio.h -----------------------------------------------------------------------

// A free slot or, when voices run out, that of the oldest effect of the lowest priority. nullptr if all voices have a
// higher priority than the new one.
static Playing* slot_for(const Start& how) {
  Playing* weakest = nullptr;
  for (Playing& voice : voices) {
    if (!voice.live) return &voice;
    if (voice.how.group != effects || voice.how.priority > how.priority) continue;
    auto rank = [](const Playing& v) { return std::pair(v.how.priority, v.order); };
    if (!weakest || rank(voice) < rank(*weakest)) weakest = &voice;
  }
  return weakest;
}

Voice start(Sound sound, const Start& how) {
  Locked locked(lock);
  const File& file = file_to_play(sound);
  Playing* slot = file.shape.frames ? slot_for(how) : nullptr;
  if (!slot) return {};
  Playing fresh;
  fresh.turn = slot->turn + 1;
  fresh.order = ++started;
  fresh.file = sound.number();
  fresh.how = how;
  fresh.live = true;
  fresh.paused = how.paused;
  fresh.gain = fresh.gain_to = how.gain;
  *slot = fresh;
  set_window(*slot, how.from, how.to);
  set_step(*slot, how.pitch);
  slot->place = to_place(*slot, how.offset);
  slot->place = wrapped(*slot);
  return {static_cast<std::uint32_t>(slot - voices.data()), slot->turn};
}

AtOnce::AtOnce() { lock.lock(); }
AtOnce::~AtOnce() { lock.unlock(); }

bool playing(Voice voice) {
  Locked locked(lock);
  return find(voice);
}
bool paused(Voice voice) {
  Locked locked(lock);
  Playing* found = find(voice);
  return found && found->paused;
}
double position(Voice voice) {
  Locked locked(lock);
  Playing* found = find(voice);
  return found ? double(found->place) / one_frame / shape(*found).rate : 0;
}
double gain(Voice voice) {
  Locked locked(lock);
  Playing* found = find(voice);
  return found ? found->gain : 0;
}
Sound sound(Voice voice) {
  Locked locked(lock);
  Playing* found = find(voice);
  return found ? Sound(found->file) : Sound();
}

void stop(Voice voice, double fade_ms) {
  with(voice, [&](Playing& found) { end(found, fade_ms); });
}
void pause(Voice voice) { with(voice, &pause_playing); }
void resume(Voice voice) {
  with(voice, [](Playing& found) { found.paused = false; });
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
    set_window(found, from, to);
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
  with_all(sound, [](Playing& voice) { voice.paused = false; });
}
void fade(Sound sound, double gain, double ms) {
  with_all(sound, [&](Playing& voice) { start_fade(voice, gain, ms); });
}

void stop_all() {
  with_all([](Playing& voice) { end(voice, 0); });
}
void pause_all() { with_all(&pause_playing); }
void resume_all() {
  with_all([](Playing& voice) { voice.paused = false; });
}
void set_group_gain(Group group, double gain) {
  Locked locked(lock);
  group_gains[group] = gain;
}
void set_master_gain(double gain) {
  Locked locked(lock);
  master_gain = gain;
}
void set_listener(double x, double y) {
  Locked locked(lock);
  listener_x = x;
  listener_y = y;
}

void update(double ms) {
  Locked locked(lock);
  if (!mix_advances_voices) advance_unheard(static_cast<int>(std::lround(ms * rate / 1000)));
  for (const std::string& complaint : complaints) log_line(complaint);
  complaints.clear();
}

}  // namespace audio
