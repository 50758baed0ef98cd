// Plays the mix of all voices on the system's device, or into memory.

#include <array>
#include <chrono>
#include <cmath>
#include <thread>
#include <utility>

#include "engine/audio/parts.h"
#include "engine/audio/mixer.h"
#include "engine/audio/sound_output.h"

namespace audio {
namespace {

std::unique_ptr<SoundOutput> memory_output;
Mixer memory_mixer;
std::jthread mixing, loading;

// ---- Playing on a device -----------------------------------------------------------------------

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
  const auto chunk_time = std::chrono::nanoseconds(1'000'000'000ll * sound_chunk / rate);
  int due = 0;
  for (; next <= Clock::now(); next += chunk_time) ++due;
  return due;
}

void mix_chunks(int count, Mixer& mixer, SoundOutput& output) {
  std::array<float, 2 * sound_chunk> chunk;
  for (int i = 0; i < count; ++i) {
    mixer.mix(chunk.data(), sound_chunk);
    output.add(chunk.data(), sound_chunk);
  }
}

// Lets the voices advance in silence. What is missed so is not made up later.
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
    mix_chunks(due, mixer_, output);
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
