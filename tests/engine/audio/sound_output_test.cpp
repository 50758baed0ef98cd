#include "engine/audio/sound_output.h"

#include <gtest/gtest.h>
#include <unistd.h>

#include <array>
#include <chrono>
#include <cstdlib>
#include <thread>

namespace {

bool runs_dry(const SoundOutput& output) {
  constexpr int patience = 5000;  // milliseconds
  for (int waited = 0; waited < patience && output.waiting(); ++waited)
    std::this_thread::sleep_for(std::chrono::milliseconds(1));
  return !output.waiting();
}

// When the machine is busy for a moment, no new sound comes and the output runs dry. Afterwards it has to play again.
TEST(SoundOutput, PlaysOnAfterItHasRunDry) {
  const auto output = SoundOutput::to_device(48000);
  ASSERT_TRUE(output);
  const std::array<float, 2 * sound_chunk> chunk{};
  for (int round = 0; round < 3; ++round) {
    output->add(chunk.data(), sound_chunk);
    ASSERT_EQ(output->waiting(), 1) << "the sound was thrown away, in round " << round;
    for (int chunks = 1; chunks < output->enough_to_start(); ++chunks) output->add(chunk.data(), sound_chunk);
    ASSERT_TRUE(runs_dry(*output)) << "the sound was never played, in round " << round;
  }
}

// The game opens its output on a second thread. A change of the environment there can crash any thread that reads it.
TEST(SoundOutput, LeavesTheEnvironmentAlone) {
  GTEST_FLAG_SET(death_test_style, "threadsafe");  // in a process of its own, whose environment it may clear
  const auto exit_with_answer = [] {
    clearenv();
    setenv("ALSOFT_DRIVERS", "null", 1);
    SoundOutput::to_device(48000);
    const bool has_one_line = environ[0] && !environ[1];
    std::_Exit(has_one_line ? 0 : 1);
  };
  EXPECT_EXIT(exit_with_answer(), testing::ExitedWithCode(0), "");
}

}  // namespace
