/*
 * Makes sine tones in memory and checks the measurements of loudness against values that can be
 * worked out beforehand. A Tone describes a sound, and strength_of turns it into samples and these
 * into strengths, which loudness and share_on_top then judge. The last test goes the longer way:
 * it writes tracks to disk and lets listen_to play a scripted run with them.
 */
#include "tools/rooms/hearing.h"

#include <gtest/gtest.h>

#include <cmath>

#include "engine/files.h"
#include "tests/tracks.h"
#include "tools/rooms/loudness.h"

struct Tone {
  double hertz = 997, level = 1;  // the standard for loudness gives its values for this tone
  int seconds = 4, rest = 0;      // how long it sounds, and how long it is silent then
  double at(double second) const { return level * std::sin(second * hertz * 2 * M_PI); }
};
static std::vector<double> strength_of(const Tone& tone) {
  // The vector begins as zeros, so the rest needs no samples of its own.
  std::vector<float> samples(samples_a_second * (tone.seconds + tone.rest));
  for (int i = 0; i < samples_a_second * tone.seconds; ++i)
    samples[i] = static_cast<float>(tone.at(1.0 * i / samples_a_second));
  return strength(samples, mono);
}

TEST(Hearing, MeasuresLoudnessAsTheEarDoes) {
  constexpr double by_standard = -3.01;  // LUFS
  EXPECT_NEAR(loudness(strength_of({})), by_standard, 0.05);
  EXPECT_LT(loudness(strength_of({.hertz = 40})), by_standard - 3) << "deep notes should count for less";
  // If the pause were averaged in, half of the energy would be missing and the result would sink
  // by about 3, well beyond the 0.5 allowed.
  EXPECT_NEAR(loudness(strength_of({.rest = 4})), by_standard, 0.5) << "a pause should not count";
}

TEST(Hearing, CountsHowLongTheLouderSoundIsOnTop) {
  // Both last 8 seconds. The tone at level 1 covers the one at 0.5 for the first 4 only, hence 4 /
  // 8.
  const double share = share_on_top(strength_of({.seconds = 4, .rest = 4}), strength_of({.level = 0.5, .seconds = 8}));
  EXPECT_NEAR(share, 0.5, 0.05) << "the louder sound pauses for half of the time";
}

TEST(Hearing, MeasuresMusicAndEffectsOfARunSeparately) {
  files::use_empty_save_folder();
  Tracks tracks;
  constexpr double music_seconds = 5, jump_seconds = 0.2, level = 0.05;
  const auto quiet = [](double at) { return Tone{.level = level}.at(at); };
  tracks.add("music_w1_entrance", music_seconds, quiet, quiet);  // left and right
  tracks.add("sfx_pep_jump", jump_seconds, quiet);
  const char* two_jumps = "none*20 jump*10 none*60 jump*10 none*60";
  const HeardRun heard = listen_to({.level = "entrance", .lines = {{.room = "entrance_1", .keys = two_jumps}}});
  constexpr double gain_of_track = 1.2, gain_of_options = 0.85;  // a tone on both sides is as loud as its level
  // 0.05 * 1.2 * 0.85 is 0.051, which makes about -25.8.
  EXPECT_NEAR(heard.music, 20 * std::log10(level * gain_of_track * gain_of_options), 1);
  ASSERT_EQ(heard.sounds.size(), 1u);
  EXPECT_EQ(heard.sounds[0].name, "sfx_pep_jump");
  EXPECT_EQ(heard.sounds[0].starts, 2);
  EXPECT_GT(heard.music_on_top, 0.5);
}
