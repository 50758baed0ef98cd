#include "engine/audio/sound_output.h"

#include <gtest/gtest.h>

#include <chrono>
#include <thread>

namespace {

bool runs_dry(const SoundOutput& output) {
  for (int waited = 0; waited < 5000 && output.waiting(); ++waited)
    std::this_thread::sleep_for(std::chrono::milliseconds(1));
  return !output.waiting();
}

// The output runs dry when the machine is busy for a moment.
TEST(SoundOutput, PlaysOnAfterItHasRunDry) {
  const auto output = SoundOutput::to_device(48000);
  ASSERT_TRUE(output);
  const std::array<float, 2 * sound_chunk> chunk{};
  for (int round = 0; round < 3; ++round) {
    output->add(chunk.data(), sound_chunk);
    ASSERT_EQ(output->waiting(), 1) << "the sound was thrown away, in round " << round;
    for (int i = 2; i < output->most_waiting(); ++i) output->add(chunk.data(), sound_chunk);
    ASSERT_TRUE(runs_dry(*output)) << "the sound was never played, in round " << round;
  }
}

}  // namespace
