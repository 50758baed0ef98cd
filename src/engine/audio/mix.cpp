// The mix: adds the voices to one stream of sound, a chunk at a time, for the system's device or for memory.

#include <array>
#include <chrono>
#include <thread>
#include <utility>

#include "engine/audio/inside.h"
#include "engine/audio/sound_output.h"

namespace audio {
namespace {

constexpr double longest_effect = 8;             // seconds; a longer sound is streamed
constexpr std::size_t effects_memory = 30 << 20;  // bytes; once they are full, other sounds are streamed too

std::unique_ptr<SoundOutput> memory_output;
std::jthread mixing, loading;

// ---- The mix -----------------------------------------------------------------------------------

class Mixer {
 public:
  // Up to `sound_chunk` frames, stereo.
  void mix(float* chunk, int frames) {
    std::array<std::uint32_t, most_voices> live;
    parts_.clear();
    {
      Locked locked(lock);
      advance_voices(frames, parts_);
      live = live_turns();
    }
    std::fill_n(chunk, 2 * frames, 0.f);
    for (const Part& part : parts_) add(part, chunk, frames);
    limit(chunk, frames);
    close_files(live);
  }

 private:
  struct Stream {
    std::uint32_t turn = 0;  // of the voice that it serves
    std::unique_ptr<SoundReader> reader;
  };

  void add(const Part& part, float* chunk, int frames);
  void collect(const Part& part, int count);
  void fetch(const Part& part, std::int64_t from, int count, float* out);
  void limit(float* chunk, int frames);
  void close_files(const std::array<std::uint32_t, most_voices>& live);

  float squeeze_ = 1;  // what the mix is divided by
  std::vector<Part> parts_;
  std::vector<float> samples_;  // of the part that is being added, channels interleaved
  std::array<Stream, 2 * most_voices> streams_;  // see `Part::stream`
};

// Fills `samples_` with the next frames of the part's file. They go on at the loop's beginning when it ends, and are
// silent outside the part's window.
void Mixer::collect(const Part& part, int count) {
  const int channels = part.file->shape.channels;
  const std::int64_t begin = part.window_from / one_frame, end = part.window_to / one_frame;
  std::int64_t first = part.place / one_frame;
  samples_.resize(count * channels);
  for (int filled = 0; filled < count;) {
    if (part.loop && first >= end) first -= end - begin;
    int run = first < end ? static_cast<int>(std::min<std::int64_t>(count - filled, end - first)) : count - filled;
    float* out = samples_.data() + filled * channels;
    if (first < end) fetch(part, first, run, out);
    else std::fill_n(out, run * channels, 0.f);
    filled += run;
    first += run;
  }

  const std::int64_t silent = (part.window_from - part.place) / one_frame;  // frames before the window
  if (!part.loop && silent > 0)
    std::fill_n(samples_.data(), std::min<std::int64_t>(silent, count) * channels, 0.f);
}

// Adds a part to the chunk. Between two frames of the file, the sound runs in a straight line.
void Mixer::add(const Part& part, float* chunk, int frames) {
  int channels = part.file->shape.channels;
  std::int64_t advance = (part.place % one_frame + frames * part.step) / one_frame;
  collect(part, static_cast<int>(advance) + 2);  // also the last frame, and the one to which its line leads

  float left = part.before.left, right = part.before.right;
  const float more_left = (part.after.left - left) / frames, more_right = (part.after.right - right) / frames;
  Place at = part.place % one_frame;
  for (int frame = 0; frame < frames; ++frame) {
    const float* here = samples_.data() + at / one_frame * channels;
    float between = static_cast<float>(at % one_frame) / static_cast<float>(one_frame);
    float a = here[0] + (here[channels] - here[0]) * between;
    float b = channels == 2 ? here[1] + (here[3] - here[1]) * between : a;
    if (part.one_channel) a = b = (a + b) / 2;
    left += more_left;
    right += more_right;
    chunk[2 * frame] += a * left;
    chunk[2 * frame + 1] += b * right;
    at += part.step;
  }
}

void Mixer::fetch(const Part& part, std::int64_t from, int count, float* out) {
  int channels = part.file->shape.channels;
  if (part.samples) {
    const std::int16_t* in = part.samples + from * channels;
    std::transform(in, in + count * channels, out, [](std::int16_t sample) { return sample / 32768.f; });
    return;
  }
  Stream& stream = streams_[part.stream];
  if (stream.turn != part.turn) stream = {part.turn, std::make_unique<SoundReader>(path(*part.file))};
  if (stream.reader->shape().channels != channels) std::fill_n(out, count * channels, 0.f);  // the file is gone
  else stream.reader->read(from, count, out);
}

// Lowers the whole mix as soon as it gets too loud, and raises it again slowly. Cut-off peaks would crackle.
void Mixer::limit(float* chunk, int frames) {
  constexpr float ceiling = 0.97f, seconds_to_return = 0.15f;
  const float kept = 1 - 1 / (seconds_to_return * rate);
  for (float* both = chunk; both < chunk + 2 * frames; both += 2) {
    squeeze_ = std::max({1.f, squeeze_ * kept, std::abs(both[0]) / ceiling, std::abs(both[1]) / ceiling});
    both[0] /= squeeze_;
    both[1] /= squeeze_;
  }
}

void Mixer::close_files(const std::array<std::uint32_t, most_voices>& live) {
  for (std::size_t i = 0; i < streams_.size(); ++i) {
    const bool voice_has_ended = streams_[i].turn != live[i % most_voices];
    if (voice_has_ended) streams_[i] = {};
  }
}

Mixer memory_mixer;

// ---- Threads -----------------------------------------------------------------------------------

std::vector<std::int16_t> decoded(const File& file, const SoundShape& shape) {
  std::vector<float> exact(shape.frames * shape.channels);
  SoundReader(path(file)).read(0, static_cast<int>(shape.frames), exact.data());
  std::vector<std::int16_t> samples(exact.size());
  std::transform(exact.begin(), exact.end(), samples.begin(), [](float sample) {
    return static_cast<std::int16_t>(std::lround(std::clamp(sample, -1.f, 1.f) * 32767));
  });
  return samples;
}

// Looks into all sound files, then decodes the short ones, as many as there is memory for.
void load_sounds(const std::stop_token& stop) {
  std::size_t count, bytes_used = 0;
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
    const std::size_t bytes = shape.frames * shape.channels * sizeof(std::int16_t);
    const bool too_long = shape.frames > longest_effect * shape.rate, has_room = bytes_used + bytes <= effects_memory;
    if (!bytes || too_long || !has_room) continue;
    bytes_used += bytes;
    std::vector<std::int16_t> samples = decoded(file(number), shape);
    Locked locked(lock);
    files[number].samples = std::move(samples);
  }
}

using Clock = std::chrono::steady_clock;

// Replaces a device that is lost, or not there yet. Each search takes a while, so they become rarer.
class DeviceSearch {
 public:
  void look(std::unique_ptr<SoundOutput>& device) {
    if (device && device->lost()) device.reset();
    if (device || Clock::now() < next_) return;
    device = SoundOutput::to_device(rate);
    if (device) {
      patience_ = shortest;
    } else {
      patience_ = std::min(2 * patience_, longest);
      Locked locked(lock);
      complaints.push_back("There is no sound card: the game is silent until one comes.");
    }
    next_ = Clock::now() + patience_;
  }

 private:
  static constexpr std::chrono::seconds shortest{1}, longest{30};
  std::chrono::seconds patience_ = shortest;  // between two searches
  Clock::time_point next_ = Clock::now();
};

// Mixes by the clock, so that positions advance evenly, and a chunk more or less if the device needs it.
void mix_for_device(const std::stop_token& stop) {
  constexpr int most_late = 10;        // chunks: if more are due at once, the thread has slept through them
  constexpr int most_full_ticks = 20;  // then the device gets nothing until it has caught up
  constexpr int least_in_device = 2;   // chunks: with fewer, the device would soon run dry
  const auto chunk_time = std::chrono::nanoseconds(1'000'000'000ll * sound_chunk / rate);
  Mixer mixer;
  DeviceSearch search;
  std::unique_ptr<SoundOutput> output;
  std::array<float, 2 * sound_chunk> chunk;
  auto next = Clock::now();  // when the next chunk is due
  int full_ticks = 0;        // in a row, in which the device has not kept up
  while (!stop.stop_requested()) {
    search.look(output);
    int due = 0;
    for (; next <= Clock::now(); next += chunk_time) ++due;
    const int waiting = output ? output->waiting() : 0;
    const bool full = output && waiting > output->most_waiting();
    full_ticks = full ? full_ticks + 1 : 0;
    if (!output || due > most_late || full_ticks > most_full_ticks) {  // sound that was missed is not made up
      Locked locked(lock);
      advance_unheard(due * sound_chunk);
    } else {
      if (waiting < least_in_device) ++due;
      if (full) --due;
      for (; due > 0; --due) {
        mixer.mix(chunk.data(), sound_chunk);
        output->add(chunk.data(), sound_chunk);
      }
    }
    std::this_thread::sleep_until(next);
  }
}

}  // namespace

// ---- Playing on a device, or into memory -------------------------------------------------------

void open() {
  close();
  mix_advances_voices = true;
  mixing = std::jthread(mix_for_device);
  loading = std::jthread(load_sounds);
}

void open_memory(int new_rate) {
  close();
  rate = new_rate;
  mix_advances_voices = true;
  memory_output = SoundOutput::to_memory(rate);
  memory_mixer = {};
}

std::vector<float> render(double ms) {
  std::vector<float> heard(2 * std::lround(ms * rate / 1000));
  std::array<float, 2 * sound_chunk> chunk;
  for (std::size_t at = 0; at < heard.size();) {
    int frames = static_cast<int>(std::min<std::size_t>(sound_chunk, (heard.size() - at) / 2));
    memory_mixer.mix(chunk.data(), frames);
    memory_output->add(chunk.data(), frames);
    memory_output->render(heard.data() + at, frames);
    at += 2 * frames;
  }
  return heard;
}

void close() {
  mixing = {};
  loading = {};
  memory_output = {};
  mix_advances_voices = false;
  rate = 48000;
  forget_voices();
}

}  // namespace audio
