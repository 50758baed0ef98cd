/*
 * Mixes up to 128 voices into one stereo stream. The public calls only change a shared table of
 * voices, under one lock. One mover at a time advances that table: the player thread after `open`,
 * `render` after `open_memory`, otherwise `update`. Each advance yields a list of parts, and from
 * these the mixer reads, resamples and sums samples, out of memory or through a reader per voice.
 * After `open`, a loader thread also decodes short effects into memory. Changing the mode or the
 * folder goes through `close`, which joins the threads and ends the voices.
 */
#include "engine/audio.h"

#include <array>
#include <chrono>
#include <deque>
#include <mutex>
#include <span>
#include <thread>
#include <utility>

#include "engine/files.h"
#include "engine/sound_file.h"
#include "engine/sound_output.h"

namespace audio {
namespace {

// The mixer asks `take` what to play next. That moves all voices on, by sums alone and under the lock;
// the samples are fetched and added up afterwards, outside it. So the game never waits for a file, and
// what it reads of a voice is exact.

constexpr int most_voices = 128;
constexpr double longest_effect = 8;             // seconds; what is longer is streamed
constexpr std::size_t effects_memory = 30 << 20;  // bytes; what no longer fits is streamed too
constexpr double behind_plane = 300;  // the listener sits back, so that nothing jumps from ear to ear

// A Sound's number is its index among these. Entries are never removed, so numbers stay valid when
// the folder changes. `known` means that the file has been looked into, even if it proved damaged.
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
// Whole numbers keep the sums exact however long a loop runs. Half a frame is 2^31, and the 31
// bits above the fraction hold about 12 hours at 48000 frames a second.
constexpr Place one_frame = Place{1} << 32;

// `live` means that the slot is taken. A `stopped` voice is no longer found by its handle, but
// keeps its slot until `take` has faded out its tail.
struct Playing {
  std::uint32_t turn = 0;  // of the slot: a handle of an earlier turn is void
  bool live = false, stopped = false, paused = false;
  std::uint64_t order = 0;
  int file = 0;
  Start how;
  // `step` is how far `place` moves per frame of the mix: 0.91875 of a frame for a 44100 Hz file
  // in a 48000 Hz mix at pitch 1.
  Place place = 0, step = one_frame, from = 0, to = 0;
  double gain = 1, gain_to = 1, fade_left = 0;  // frames of the mix
  bool ends_with_fade = false;
  Loudness heard;             // at the end of the last chunk
  std::optional<Place> tail;  // it was cut off there, and fades out in one chunk
  std::optional<Place> ring;  // what follows the loop's end, while it sounds on
};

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

// Recursive, because functions here call each other while holding it, and an AtOnce holds it
// around its owner's calls.
std::recursive_mutex lock;
using Locked = std::lock_guard<std::recursive_mutex>;

std::filesystem::path folder;
// A deque, since growing it leaves its entries where they are: parts point to them outside the
// lock, and the keys of `numbers` are views of their names.
std::deque<File> files{File{}};  // in place 0: none
std::unordered_map<std::string_view, int> numbers;
std::vector<std::string> complaints;

std::array<Playing, most_voices> voices;
std::uint64_t started = 0;
std::array<double, 4> group_gains{1, 1, 1, 1};
double master_gain = 1;
double listener_x = 0, listener_y = 0;

int rate = 48000;
bool moves_by_itself = false;  // the audio thread, or `render`, moves the voices on
std::unique_ptr<SoundOutput> memory;
// Declared after the state they use, so that at exit they are joined before it is destroyed.
std::jthread player, loader;

std::filesystem::path path(const File& file) { return folder / (file.name + ".ogg"); }

// Queues one complaint per file until the folder is set again. The caller holds the lock; `update`
// writes the queue to the log.
void complain(File& file, const char* fault) {
  if (!std::exchange(file.complained, true)) complaints.push_back(file.name + ": " + fault);
}

// Its length is known from then on.
void look_into(File& file) {
  {
    // The lock is released before the file is opened, so the loader's reads do not hold up the
    // mixer. A caller that already holds it, such as `start`, keeps it throughout.
    Locked locked(lock);
    if (file.known || !file.exists) return;
  }
  SoundReader reader(path(file));
  Locked locked(lock);
  file.known = true;
  file.shape = reader.shape();
  file.notes = reader.notes();
  if (!file.shape.frames) complain(file, "the sound file is damaged");
}

// ---- Voices, moved on by sums ------------------------------------------------------------------

Playing* find(Voice voice) {
  if (!voice || voice.number >= voices.size()) return nullptr;
  Playing& found = voices[voice.number];
  return found.live && !found.stopped && found.turn == voice.turn ? &found : nullptr;
}

template <class Do>
void with(Voice voice, Do act) {
  Locked locked(lock);
  if (Playing* found = find(voice)) act(*found);
}
template <class Do>
void with_all(Do act) {
  Locked locked(lock);
  for (Playing& voice : voices)
    if (voice.live && !voice.stopped) act(voice);
}
template <class Do>
void with_all(Sound sound, Do act) {
  with_all([&](Playing& voice) {
    if (voice.file == sound.number()) act(voice);
  });
}

const SoundShape& shape(const Playing& voice) { return files[voice.file].shape; }
Place whole(const Playing& voice) { return shape(voice).frames * one_frame; }
Place whole_frame(const Playing& voice, double seconds) {
  return std::llround(std::max(0., seconds) * shape(voice).rate) * one_frame;
}
// A voice at its own pace stays on whole frames: between them it would sound dull.
Place to_place(const Playing& voice, double seconds) {
  if (voice.step == one_frame) return whole_frame(voice, seconds);
  return std::llround(std::max(0., seconds) * shape(voice).rate * one_frame);
}

// Marks where the sound breaks off, for `take` to fade out from there. Of several cuts before the
// next chunk the first counts, as that is the place last heard. A paused voice is already silent
// and needs no tail.
void cut(Playing& voice) {
  if (!voice.tail && !voice.paused) voice.tail = voice.place;
}

void jump(Playing& voice, Place place) {
  if (place == voice.place) return;
  cut(voice);
  voice.place = place;
}

// Where it is after the end of its loop.
Place wrapped(const Playing& voice) {
  // With a loop from frame 100 to 400, place 450 becomes 100 + 350 % 300 = 150. `set_window` keeps
  // `from` below `to`, so the divisor is never zero. A place before `from` stays as it is.
  if (!voice.how.loop || voice.place < voice.to) return voice.place;
  return voice.from + (voice.place - voice.from) % (voice.to - voice.from);
}

// A `to` of 0, or one behind the end, means the sound's end. If nothing is left between the two,
// the whole sound is used instead.
void set_window(Playing& voice, double from, double to) {
  Place end = whole(voice);
  voice.from = whole_frame(voice, from);
  voice.to = to > 0 ? std::min(whole_frame(voice, to), end) : end;
  if (voice.from < voice.to) return;
  complain(files[voice.file], "the loop lies outside the sound");
  voice.from = 0, voice.to = end;
}

void start_fade(Playing& voice, double gain, double ms) {
  voice.gain_to = gain;
  voice.fade_left = ms * rate / 1000;
  if (voice.fade_left < 1) voice.gain = gain;
}

// A paused voice stops at once even if a fade is asked for: `take` does not move it on, so the
// fade would never finish.
void end(Playing& voice, double fade_ms) {
  if (fade_ms > 0 && !voice.paused) {
    start_fade(voice, 0, fade_ms);
    voice.ends_with_fade = true;
  } else {
    cut(voice);
    voice.stopped = true;
  }
}

void pause_playing(Playing& voice) {
  // This comes before `paused` is set, because `cut` leaves no tail for a paused voice.
  cut(voice);
  voice.paused = true;
}

// With `near` 300 and `far` 700, a distance of 500 gives (700 - 500) / 400 = half the gain. An
// emitter 300 to the right has pan 300 / hypot(300, 0, 300) = 0.71: the right ear keeps the full
// gain, the left gets 0.29.
Loudness loudness(const Playing& voice) {
  double gain = voice.gain * group_gains[voice.how.group] * master_gain, pan = 0;
  if (const auto& at = voice.how.emitter) {
    double right = at->x - listener_x, down = at->y - listener_y;
    gain *= std::clamp((at->far - std::hypot(right, down)) / (at->far - at->near), 0., 1.);
    pan = right / std::hypot(right, down, behind_plane);
  }
  return {static_cast<float>(gain * std::min(1., 1 - pan)), static_cast<float>(gain * std::min(1., 1 + pan))};
}

void move_on(Playing& voice, int frames) {
  Place further = frames * voice.step, end = whole(voice);
  if (voice.ring && (*voice.ring += further) >= end) voice.ring.reset();
  // The ring goes on past `to` from the place not yet wrapped, while the voice itself returns to
  // the loop. A new pass over the end replaces a ring that still sounds.
  if (voice.how.loop && voice.how.rings && voice.to < end && voice.place + further >= voice.to)
    voice.ring = voice.place + further;
  voice.place += further;
  voice.place = wrapped(voice);
  if (voice.fade_left > 0) {
    double now = std::min<double>(frames, voice.fade_left);
    // Taking the share of what is left keeps the fade even. From 1 to 0 with 1000 frames left, 250
    // frames give 0.75; the next 250 take a third of that and give 0.5.
    voice.gain += (voice.gain_to - voice.gain) * now / voice.fade_left;
    voice.fade_left -= now;
  }
  bool faded = voice.ends_with_fade && voice.fade_left <= 0;
  // A loop has been wrapped to before `to`, so only a fade can end it here.
  if (voice.place >= voice.to || faded) voice.live = false;
}

// What is heard of a voice from a place on, in one chunk.
void hear(std::size_t slot, Place place, const std::optional<Place>& ring, Loudness begin, Loudness end,
          std::vector<Part>& parts) {
  if (!begin.left && !begin.right && !end.left && !end.right) return;
  const Playing& voice = voices[slot];
  const File& file = files[voice.file];
  Part part{slot, voice.turn, &file, file.samples.empty() ? nullptr : file.samples.data(), place, voice.step,
            voice.how.loop ? voice.from : 0, voice.to, voice.how.loop, voice.how.emitter.has_value(), begin, end};
  parts.push_back(part);
  if (!ring) return;
  // The ring gets a stream slot of its own, since it reads elsewhere in the file than the loop
  // does. Its `from` is the loop's end, so `add` silences whatever lies before that.
  part.slot += most_voices;
  part.place = *ring, part.from = voice.to, part.to = whole(voice), part.loop = false;
  parts.push_back(part);
}

// Moves all voices on, and tells what is heard of them meanwhile.
void take(int frames, std::vector<Part>& parts) {
  for (std::size_t slot = 0; slot < voices.size(); ++slot) {
    Playing& voice = voices[slot];
    if (!voice.live) continue;
    if (voice.tail) {
      // The tail falls from the last loudness to nothing. `heard` is now zero, so what follows at
      // the new place rises from silence, and the two cross-fade.
      hear(slot, *voice.tail, voice.ring, std::exchange(voice.heard, {}), {}, parts);
      voice.tail.reset();
      // A jump ends the ring too, but a pause keeps it for when the voice resumes.
      if (!voice.paused) voice.ring.reset();
    }
    if (voice.stopped) voice.live = false;
    if (!voice.live || voice.paused) continue;

    Place place = voice.place;
    if (place == 0) voice.heard = loudness(voice);  // a beginning keeps its attack
    move_on(voice, frames);
    Loudness now = loudness(voice);
    std::optional<Place> ring = voice.ring;
    // `move_on` has already moved the ring, but the part needs its place at the start of the
    // chunk. For a ring that has just begun, that lies before the loop's end.
    if (ring) *ring -= frames * voice.step;
    hear(slot, place, ring, std::exchange(voice.heard, now), now, parts);
  }
}

// When nobody listens.
void take(int frames) {
  // Kept between calls to reuse its memory. Callers hold the lock, which also guards this list.
  static std::vector<Part> unheard;
  take(frames, unheard);
  unheard.clear();
}

// ---- The mix -----------------------------------------------------------------------------------

class Mixer {
 public:
  // Up to `sound_chunk` frames, stereo.
  void mix(float* chunk, int frames) {
    std::array<std::uint32_t, most_voices> live;
    parts_.clear();
    {
      Locked locked(lock);
      take(frames, parts_);
      // A copy of the turns, so that streams can be tidied up below without the lock.
      for (std::size_t slot = 0; slot < live.size(); ++slot) live[slot] = voices[slot].live ? voices[slot].turn : 0;
    }
    std::fill_n(chunk, 2 * frames, 0.f);
    for (const Part& part : parts_) add(part, chunk, frames);
    // Closes the readers of voices that are gone. This has to follow `add`, because a voice that
    // ended within this chunk was still read there.
    for (std::size_t slot = 0; slot < streams_.size(); ++slot)
      if (streams_[slot].turn != live[slot % most_voices]) streams_[slot] = {};
  }

 private:
  struct Stream {
    std::uint32_t turn = 0;
    std::unique_ptr<SoundReader> reader;
  };

  void add(const Part& part, float* chunk, int frames);
  void fetch(const Part& part, std::int64_t from, int count, float* out);

  std::vector<Part> parts_;
  std::vector<float> samples_;
  std::array<Stream, 2 * most_voices> streams_;  // the second half for what rings
};

void Mixer::add(const Part& part, float* chunk, int frames) {
  int channels = part.file->shape.channels;
  std::int64_t first = part.place / one_frame;
  // The extra 2 cover rounding down and the right-hand neighbour. For 4 frames at step 1.5 from
  // place 0.5 it is 6 + 2 = 8; the last frame lies at 5.0 and reads samples 5 and 6.
  int count = static_cast<int>((part.place % one_frame + frames * part.step) / one_frame) + 2;
  samples_.resize(count * channels);
  for (int filled = 0; filled < count;) {
    std::int64_t end = part.to / one_frame;
    // With a loop from 100 to 400, 20 frames from 390 on are fetched as 390 to 399 and then 100 to
    // 109. Without a loop, silence follows `to`.
    if (part.loop && first >= end) first -= end - part.from / one_frame;
    int run = first < end ? static_cast<int>(std::min<std::int64_t>(count - filled, end - first)) : count - filled;
    float* out = samples_.data() + filled * channels;
    if (first < end) fetch(part, first, run, out);
    else std::fill_n(out, run * channels, 0.f);
    filled += run, first += run;
  }

  if (std::int64_t silent = (part.from - part.place) / one_frame; !part.loop && silent > 0)
    std::fill_n(samples_.data(), std::min<std::int64_t>(silent, count) * channels, 0.f);

  float left = part.begin.left, right = part.begin.right;
  // The gain moves a little with each frame and arrives at `end` on the last, where the voice's
  // next chunk takes over. That keeps changes of gain or position from clicking.
  float more_left = (part.end.left - left) / frames, more_right = (part.end.right - right) / frames;
  Place at = part.place % one_frame;
  for (int frame = 0; frame < frames; ++frame, at += part.step) {
    const float* here = samples_.data() + at / one_frame * channels;
    float between = static_cast<float>(at % one_frame) / static_cast<float>(one_frame);
    float a = here[0] + (here[channels] - here[0]) * between, b = a;
    if (channels == 2) b = here[1] + (here[3] - here[1]) * between;
    // An emitter is one point in the room, so both channels are averaged before the gains of the
    // two ears place it.
    if (part.one_channel) a = b = (a + b) / 2;
    chunk[2 * frame] += a * (left += more_left);
    chunk[2 * frame + 1] += b * (right += more_right);
  }
}

void Mixer::fetch(const Part& part, std::int64_t from, int count, float* out) {
  int channels = part.file->shape.channels;
  if (part.samples) {
    const std::int16_t* in = part.samples + from * channels;
    std::transform(in, in + count * channels, out, [](std::int16_t sample) { return sample / 32768.f; });
    return;
  }
  Stream& stream = streams_[part.slot];
  // Another turn means that the slot has passed to a new voice, which needs its own reader. Turns
  // of voices start at 1, so an empty stream never matches.
  if (stream.turn != part.turn) stream = {part.turn, std::make_unique<SoundReader>(path(*part.file))};
  stream.reader->read(from, count, out);
}

// ---- Threads -----------------------------------------------------------------------------------

void decode_effects(const std::stop_token& stop) {
  std::size_t count, memory = 0;
  {
    Locked locked(lock);
    count = files.size();
  }
  auto file = [](std::size_t number) -> File& {
    Locked locked(lock);
    return files[number];
  };
  for (std::size_t number = 1; number < count && !stop.stop_requested(); ++number) look_into(file(number));
  for (std::size_t number = 1; number < count && !stop.stop_requested(); ++number) {
    const SoundShape shape = file(number).shape;
    std::size_t size = shape.frames * shape.channels;
    // Two bytes a sample: 8 seconds of stereo at 48000 Hz take 1536000 bytes, so 20 such effects
    // fit. One that does not fit is passed over, and smaller ones after it may still be taken.
    if (!size || shape.frames > longest_effect * shape.rate || memory + 2 * size > effects_memory) continue;
    memory += 2 * size;
    std::vector<float> decoded(size);
    SoundReader(path(file(number))).read(0, static_cast<int>(shape.frames), decoded.data());
    std::vector<std::int16_t> samples(size);
    std::transform(decoded.begin(), decoded.end(), samples.begin(), [](float sample) {
      return static_cast<std::int16_t>(std::lround(std::clamp(sample, -1.f, 1.f) * 32767));
    });
    // Only the handover needs the lock. A voice that has been streaming this sound reads from
    // memory from its next chunk on.
    Locked locked(lock);
    files[number].samples = std::move(samples);
  }
}

// Mixes as time passes, so that positions run evenly, and keeps to what the device needs.
void play_on(const std::stop_token& stop) {
  using Clock = std::chrono::steady_clock;
  const auto chunk_time = std::chrono::duration_cast<Clock::duration>(std::chrono::duration<double>(double(sound_chunk) / rate));
  Mixer mixer;
  std::unique_ptr<SoundOutput> output;
  std::array<float, 2 * sound_chunk> chunk;
  auto next = Clock::now(), look_for_device = next;
  int waits = 0;  // ticks for which the device has not kept up
  while (!stop.stop_requested()) {
    if (output && output->lost()) output.reset();
    if (!output && Clock::now() >= look_for_device) {
      output = SoundOutput::to_device(rate);
      look_for_device = Clock::now() + std::chrono::seconds(1);
    }
    int due = 0;
    // `next` advances by whole chunks, not from the time of waking, so late wake-ups do not add
    // up.
    for (; next <= Clock::now(); next += chunk_time) ++due;
    int waiting = output ? output->waiting() : 0;
    waits = output && waiting > output->most() ? waits + 1 : 0;
    // After a gap of more than ten chunks, or while the device is stuck, the voices advance
    // unheard and stay in step with the clock.
    if (!output || due > 10 || waits > 20) {  // nobody listens, or what was missed is not made up
      Locked locked(lock);
      take(due * sound_chunk);
    } else {
      // The device's clock differs slightly from the system's. One chunk more when little is
      // queued, or one less when too much is, evens that out.
      if (waiting < 2) ++due;
      if (waits) --due;
      for (; due > 0; --due) mixer.mix(chunk.data(), sound_chunk), output->add(chunk.data(), sound_chunk);
    }
    std::this_thread::sleep_until(next);
  }
}

}  // namespace

// ---- The contract ------------------------------------------------------------------------------

Sound sound_named(std::string_view name) {
  Locked locked(lock);
  if (auto found = numbers.find(name); found != numbers.end()) return Sound(found->second);
  int number = static_cast<int>(files.size());
  files.emplace_back().name = name;
  // The key must view the stored name, as the caller's text may not outlive the call.
  numbers[files.back().name] = number;
  return Sound(number);
}

const std::string& name(Sound sound) {
  Locked locked(lock);
  return files[sound.number()].name;
}

bool has_file(Sound sound) {
  Locked locked(lock);
  return files[sound.number()].exists;
}

double length(Sound sound) {
  Locked locked(lock);
  File& file = files[sound.number()];
  look_into(file);
  return file.shape.frames ? double(file.shape.frames) / file.shape.rate : 0;
}

// For a comment "TITLE=Dawn", the key "TITLE" gives "Dawn". The test for "=" keeps a key from
// matching a longer one that begins with it.
std::string note(Sound sound, std::string_view key) {
  Locked locked(lock);
  File& file = files[sound.number()];
  look_into(file);
  for (const std::string& note : file.notes)
    if (note.starts_with(key) && note[key.size()] == '=') return note.substr(key.size() + 1);
  return {};
}

void set_folder(const std::filesystem::path& new_folder) {
  // Comes first, because the threads read `folder` and the files partly without the lock.
  close();
  folder = new_folder;
  for (File& file : files) {
    file.exists = file.known = file.complained = false;
    file.shape = {}, file.notes = {}, file.samples = {};
  }
  std::error_code missing;
  for (const auto& entry : std::filesystem::directory_iterator(folder, missing))
    if (entry.path().extension() == ".ogg") files[sound_named(entry.path().stem().string()).number()].exists = true;
}

// Takes a free slot, or else the weakest effect whose priority is not above the new one's. Music
// never gives way. With nothing to replace it returns null, and `start` then gives an empty
// handle.
static Playing* free_slot(const Start& how) {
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
  File& file = files[sound.number()];
  look_into(file);
  if (!file.exists && sound && !folder.empty()) complain(file, "there is no such sound file");
  Playing* slot = file.shape.frames ? free_slot(how) : nullptr;
  if (!slot) return {};
  Playing fresh;
  // Counting on from the slot's last turn makes handles to its earlier voices void.
  fresh.turn = slot->turn + 1, fresh.order = ++started;
  fresh.file = sound.number(), fresh.how = how;
  fresh.live = true, fresh.paused = how.paused;
  fresh.gain = fresh.gain_to = how.gain;
  *slot = fresh;
  Voice voice{static_cast<std::uint32_t>(slot - voices.data()), slot->turn};
  set_window(*slot, how.from, how.to);
  // The order matters: `to_place` depends on the step set here, and `wrapped` on the window set
  // before.
  set_pitch(voice, how.pitch);
  slot->place = to_place(*slot, how.offset);
  slot->place = wrapped(*slot);
  return voice;
}

// Holds the lock for the object's whole life. The audio thread waits for it before each chunk, so
// keep that life short.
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
// The place in the file, so it falls back whenever the loop does.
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
// The voice fades in over one chunk, as its tail left `heard` at zero.
void resume(Voice voice) {
  with(voice, [](Playing& found) { found.paused = false; });
}
void fade(Voice voice, double gain, double ms) {
  with(voice, [&](Playing& found) { start_fade(found, gain, ms); });
}
void set_pitch(Voice voice, double pitch) {
  with(voice, [&](Playing& found) {
    // Exactly `one_frame` when pitch and rates cancel out, as for a 24000 Hz file at pitch 2 in a
    // 48000 Hz mix. `to_place` relies on that.
    found.step = std::llround(std::clamp(pitch, 0.01, 16.) * shape(found).rate / rate * one_frame);
  });
}
void set_position(Voice voice, double seconds) {
  with(voice, [&](Playing& found) { jump(found, to_place(found, seconds)); });
}
void set_loop(Voice voice, double from, double to) {
  with(voice, [&](Playing& found) {
    set_window(found, from, to);
    // Moves only a looping voice that is already past the new end.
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
  listener_x = x, listener_y = y;
}

void update(double ms) {
  Locked locked(lock);
  // At 48000 Hz, 16 ms are 768 frames. In the other modes this would move the voices twice.
  if (!moves_by_itself) take(static_cast<int>(std::lround(ms * rate / 1000)));
  for (const std::string& complaint : complaints) log_line(complaint);
  complaints.clear();
}

// ---- Where it is heard -------------------------------------------------------------------------

void open() {
  close();
  moves_by_itself = true;
  player = std::jthread(play_on);
  loader = std::jthread(decode_effects);
}

void open_memory(int new_rate) {
  close();
  // Set after `close`, which puts the rate back to 48000.
  rate = new_rate;
  moves_by_itself = true;
  memory = SoundOutput::to_memory(rate);
}

std::vector<float> render(double ms) {
  // Kept between calls, so that streamed voices read on with their open readers.
  static Mixer mixer;
  std::vector<float> heard(2 * std::lround(ms * rate / 1000));
  std::array<float, 2 * sound_chunk> chunk;
  for (std::size_t at = 0; at < heard.size();) {
    int frames = static_cast<int>(std::min<std::size_t>(sound_chunk, (heard.size() - at) / 2));
    mixer.mix(chunk.data(), frames);
    memory->add(chunk.data(), frames);
    memory->render(heard.data() + at, frames);
    at += 2 * frames;
  }
  return heard;
}

void close() {
  // Assigning an empty jthread asks the old one to stop and joins it. Do not call this under an
  // AtOnce: the player needs the lock to get back to its check for the stop.
  player = {}, loader = {}, memory = {};
  moves_by_itself = false;
  // The player reads the rate without the lock, so it must have been joined before this.
  rate = 48000;
  for (Playing& voice : voices) voice.live = false;
}

}  // namespace audio
