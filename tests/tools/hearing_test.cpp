#include "tools/rooms/hearing.h"

#include "engine/files.h"
#include "tests/tracks.h"
#include "tools/rooms/loudness.h"

static std::vector<float> tone(double hertz, double level, int seconds) {
  std::vector<float> samples(samples_a_second * seconds);
  for (std::size_t i = 0; i < samples.size(); ++i)
    samples[i] = static_cast<float>(level * std::sin(i * hertz * 2 * M_PI / samples_a_second));
  return samples;
}

TEST(Hearing, MeasuresLoudnessAsTheEarDoes) {
  std::vector<float> sound = tone(997, 1, 4);
  EXPECT_NEAR(loudness(strength(sound, mono)), -3.01, 0.05) << "the standard gives this value";
  EXPECT_LT(loudness(strength(tone(40, 1, 4), mono)), -6) << "deep notes should count for less";
  sound.resize(2 * sound.size());
  EXPECT_NEAR(loudness(strength(sound, mono)), -3.01, 0.5) << "a pause should not count";
  EXPECT_NEAR(share_on_top(strength(sound, mono), strength(tone(997, 0.5, 8), mono)), 0.5, 0.05)
      << "the louder sound is on top until its pause, which is half of the time";
}

TEST(Hearing, MeasuresMusicAndEffectsOfARunSeparately) {
  files::use_empty_save_folder();
  Tracks tracks;
  constexpr double music_seconds = 5, jump_seconds = 0.2;
  const auto quiet = [](double at) { return 0.05 * std::sin(at * 997 * 2 * M_PI); };
  tracks.add("music_w1_entrance", music_seconds, quiet, quiet);  // left and right
  tracks.add("sfx_pep_jump", jump_seconds, quiet);
  const char* hops = "none*20 jump*10 none*60 jump*10 none*60";
  const PlayedRun run{.level = "entrance", .lines = {{.room = "entrance_1", .keys = hops}}};
  const HeardRun heard = listen_to(run);
  const double loudness_of_tone = -26, gain_of_track = 1.2, gain_of_options = 0.85;  // the loudness in LUFS
  EXPECT_NEAR(heard.music, loudness_of_tone + 20 * std::log10(gain_of_track * gain_of_options), 1);
  ASSERT_EQ(heard.sounds.size(), 1u);
  EXPECT_EQ(heard.sounds[0].name, "sfx_pep_jump");
  EXPECT_EQ(heard.sounds[0].starts, 2);
  EXPECT_GT(heard.music_on_top, 0.5);
}
