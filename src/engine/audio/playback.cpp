// Plays the mix of all voices on the system's device, or into memory.

#include <algorithm>
#include <array>
#include <chrono>
#include <cmath>
#include <memory>
#include <optional>
#include <thread>
#include <vector>

#include "engine/audio/mixer.h"
#include "engine/audio/parts.h"
#include "engine/audio/sound_output.h"

namespace audio {
namespace {

struct MemoryPlayback {
  std::unique_ptr<SoundOutput> output;
  Mixer mixer;
};
std::optional<MemoryPlayback> in_memory;  // after `open_memory`
std::jthread mixing, loading;             // after `open`

// Mixes up to one chunk, and hands it to the output.
void mix(Mixer& mixer, SoundOutput& output, int frames) {
  std::array<float, 2 * sound_chunk> chunk;
  mixer.mix(chunk.data(), frames);
  output.add(chunk.data(), frames);
}

// ---- Playing on a device -----------------------------------------------------------------------

using Clock = std::chrono::steady_clock;

// Replaces a device that is lost, or not there yet. Each search takes a while, so they become rarer.
class DeviceSearch {
 public:
  void look(std::unique_ptr<SoundOutput>& device) {
    if (device && device->lost()) device.reset();
    if (device || Clock::now() < next_) return;
    device = SoundOutput::to_device(mix_rate);
    if (device) {
      patience_ = shortest;
    } else {
      patience_ = std::min(2 * patience_, longest);
      Locked locked(voices_lock);
      complaints.push_back("There is no sound card: the game is silent until one comes.");
    }
    next_ = Clock::now() + patience_;
  }

 private:
  static constexpr std::chrono::seconds shortest{1}, longest{30};
  std::chrono::seconds patience_ = shortest;  // between two searches
  Clock::time_point next_ = Clock::now();
};

// Counts the chunks that are due by now. `next` becomes the time of the first one that is not.
int take_due_chunks(Clock::time_point& next) {
  const auto chunk_time = std::chrono::nanoseconds(1'000'000'000ll * sound_chunk / mix_rate);
  int due = 0;
  for (; next <= Clock::now(); next += chunk_time) ++due;
  return due;
}

// Lets the voices advance in silence. What is missed meanwhile is not made up later.
void skip_chunks(int count) {
  Locked locked(voices_lock);
  advance_unheard(count * sound_chunk);
}

// Feeds the device. The chunks are due by the computer's clock, so that positions advance evenly. The device has a
// clock of its own, so now and then it gets a chunk more or less. If it stays full nevertheless, it gets nothing until
// it has caught up.
class DeviceFeeder {
 public:
  void feed(int due, SoundOutput& output) {
    constexpr int most_late = 10;        // chunks: if more are due at once, the thread has slept through them
    constexpr int most_full_turns = 20;  // in a row
    constexpr int least_in_device = 2;   // chunks: with fewer, the device would soon run dry
    const int waiting = output.waiting();
    const bool is_full = waiting > output.most_waiting();
    full_turns_ = is_full ? full_turns_ + 1 : 0;
    if (due > most_late || full_turns_ > most_full_turns) return skip_chunks(due);
    if (waiting < least_in_device) ++due;
    if (is_full) --due;
    for (; due > 0; --due) mix(mixer_, output, sound_chunk);
  }

 private:
  Mixer mixer_;
  int full_turns_ = 0;  // so far in a row
};

void mix_for_device(const std::stop_token& stop) {
  DeviceFeeder feeder;
  DeviceSearch search;
  std::unique_ptr<SoundOutput> output;
  auto next = Clock::now();  // when the next chunk is due
  while (!stop.stop_requested()) {
    search.look(output);
    const int due = take_due_chunks(next);
    if (output) feeder.feed(due, *output);
    else skip_chunks(due);
    std::this_thread::sleep_until(next);
  }
}

}  // namespace

// ---- Starting and stopping ---------------------------------------------------------------------

void open() {
  close();
  mix_advances_voices = true;
  mixing = std::jthread(mix_for_device);
  loading = std::jthread(load_sounds);
}

void open_memory(int rate) {
  close();
  mix_rate = rate;
  mix_advances_voices = true;
  in_memory = MemoryPlayback{.output = SoundOutput::to_memory(rate), .mixer = {}};
}

std::vector<float> render(double ms) {
  auto& [output, mixer] = in_memory.value();
  std::vector<float> heard(2 * std::lround(ms * mix_rate / 1000));
  for (std::size_t at = 0; at < heard.size();) {
    const int frames = static_cast<int>(std::min<std::size_t>(sound_chunk, (heard.size() - at) / 2));
    mix(mixer, *output, frames);
    output->render(heard.data() + at, frames);
    at += 2 * frames;
  }
  return heard;
}

void close() {
  mixing = {};
  loading = {};
  in_memory.reset();
  mix_advances_voices = false;
  mix_rate = usual_rate;
  forget_voices();
}

}  // namespace audio
