#include <gtest/gtest.h>

#include <cmath>
#include <cstdlib>
#include <fstream>
#include <optional>
#include <sstream>

#include "engine/audio/sound_file.h"
#include "tests/shell.h"

namespace {

constexpr int sample_rate = 48000;  // of all that the composer writes

std::string text_of(const files::Path& file) {
  std::ostringstream text;
  text << std::ifstream(file).rdbuf();
  return text.str();
}

// A score with these notes in line 8. `when` usually makes it a loop of two bars, from second 0 to 2.
std::string score(const std::string& notes, const std::string& when = "%%loop 0 2 2 bars") {
  return "X:1\nT:Trial\n" + when + "\nM:4/4\nL:1/8\nK:C\nV:tune\n" + notes + "\n";
}

struct Composer : testing::Test {
  const files::Path here = files::save_folder() / "composer", sounds = here / "sounds";

  Composer() {
    std::filesystem::remove_all(here);
    std::filesystem::create_directories(here);
  }
  bool compose(const std::string& file, const std::string& text, const std::string& setting = "") {
    std::ofstream(here / file) << text;
    std::ostringstream command;
    command << "cd " << word(here) << " && " << setting << ' ' << word(files::data("tools/composer")) << ' ' << file
            << " sounds >said 2>&1";
    return std::system(command.str().c_str()) == 0;
  }
  std::string said() const { return text_of(here / "said"); }

  // Builds twice, since a build that leaves a file behind would make the next one skip the fault.
  void expect_fault(const std::string& file, const std::string& text, std::optional<int> line, const std::string& says,
                    const std::string& setting = "") {
    SCOPED_TRACE(text);
    const std::string where = file + ":" + (line ? std::to_string(*line) + ":" : "");
    for (int build = 0; build < 2; ++build) {
      EXPECT_FALSE(compose(file, text, setting));
      EXPECT_NE(said().find(where), std::string::npos) << said();
      EXPECT_NE(said().find(says), std::string::npos) << said();
      EXPECT_FALSE(std::filesystem::exists(sounds / file));
    }
  }
};

TEST_F(Composer, StopsAtAFaultInAScoreWithItsFileAndLineInEveryBuild) {
  // `~*A` is a voice's own part A, here `~tuneA`
  const std::string song_of_parts = "m: ~song = ~*A~*B\nm: ~tuneA = C4 E4|\n" + score("~song");
  const struct {
    const char* fault;
    std::string score;
    std::optional<int> line;  // none: the fault lies in no single line
    std::string says;         // a word of the message
    std::string setting = "";
  } faults[] = {
      {.fault = "no note", .score = score("C4 E4|G4 ?4 c4|"), .line = 8, .says = "Error"},
      {.fault = "a short bar", .score = score("C4 E4|G4 c2|", "%%once 0 2 2 bars"), .line = 8, .says = "Bar"},
      {.fault = "a bar too many", .score = score("C4 E4|G4 c4|C8|"), .line = 3, .says = "3 bars are written, not 2"},
      {.fault = "a bass that ends too soon",
       .score = score("C4 E4|G4 c4|\nV:bass\nC,8|"),
       .line = {},
       .says = "long"},
      {.fault = "an unknown part", .score = score("C4 E4|~nobody"), .line = 8, .says = "~nobody"},
      {.fault = "a voice without its part B", .score = song_of_parts, .line = 10, .says = "~tuneB"},
      {.fault = "no time", .score = score("C4 E4|G4 c4|", "% whenever"), .line = 1, .says = "when it plays"},
      {.fault = "rests alone", .score = score("z8|z8|"), .line = 1, .says = "nothing is heard"},
      {.fault = "a missing sound font",
       .score = score("C4 E4|G4 c4|"),
       .line = 1,
       .says = "gone.sf2",
       .setting = "SOUND_FONT=gone.sf2"},
  };
  for (const auto& one : faults) {
    SCOPED_TRACE(one.fault);
    expect_fault("a.abc", one.score, one.line, one.says, one.setting);
  }
}

TEST_F(Composer, StopsAtAFaultInASoundWithItsFileAndLineInEveryBuild) {
  const std::string thud = "# A thud\nthud -12 synth .1 sine 200/80\n";
  const struct {
    const char* fault;
    std::string sound, says;
  } faults[] = {
      {.fault = "no loudness", .sound = "bang synth .1 pinknoise", .says = "how loud"},
      {.fault = "a step that sox does not know", .sound = "bang -9 synth .1 pinknoise lowpas 300", .says = "sox"},
      {.fault = "no length", .sound = "bang -9 synth .1 sine 90 then synth sine 80", .says = "length"},
      {.fault = "no note", .sound = "bang -9 sing .1 900 C4 H4", .says = "H4"},
      {.fault = "a silent part", .sound = "bang -9 synth .1 sine 90 and synth .1 square 200/80", .says = "silent"},
      {.fault = "rests alone", .sound = "bang -9 play .1 square z z", .says = "nothing is heard"},
  };
  for (const auto& one : faults) {
    SCOPED_TRACE(one.fault);
    expect_fault("a.txt", thud + one.sound, 3, one.says);
  }
}

TEST_F(Composer, MakesOnlyChangedSoundsAndKeepsNothingOfAFailedBuild) {
  const std::string hiss = "hiss -20 synth .1 pinknoise\n", beep = "beep -15 synth .1 sine 440\n";
  ASSERT_TRUE(compose("a.txt", hiss + beep)) << said();
  const std::string first = text_of(sounds / "hiss.ogg");

  ASSERT_TRUE(compose("a.txt", hiss + "boop -15 synth .1 sine 220\n"));
  EXPECT_EQ(said(), "  boop\n");
  EXPECT_FALSE(std::filesystem::exists(sounds / "beep.ogg"));

  ASSERT_FALSE(compose("a.txt", "hiss -10 synth .2 pinknoise\nboop -15 synth .1 sine 220 vol 0\n"));
  ASSERT_TRUE(compose("a.txt", hiss + beep));
  EXPECT_TRUE(text_of(sounds / "hiss.ogg") == first);
}

TEST_F(Composer, CanSingAndPlayBeforeAndAfterOtherSteps) {
  const std::string aria = "aria -12 sing .1 900 C4 G4 then synth .2 sine 90 then play .3 square C5 z\n";
  ASSERT_TRUE(compose("a.txt", aria)) << said();
  const double sung = 2 * .1, beep = .2, played = 2 * .3;  // seconds
  EXPECT_EQ(SoundReader(sounds / "aria.ogg").shape().frames, std::lround(sample_rate * (sung + beep + played)));
}

TEST_F(Composer, ContinuesAHeldNoteOverTheJumpOfALoop) {
  // A loop of two bars, which begins after the first one. A tuba has such a smooth wave that any step in it stands out.
  const std::string held = score("[I:MIDI=program 58]C,,8-|C,,8-|C,,8|", "%%loop 1.03 3.21 2 bars after 1");
  constexpr double loop_start = 1.03, loop_end = 3.21;  // seconds
  ASSERT_TRUE(compose("a.abc", held)) << said();
  SoundReader track(sounds / "music_a.ogg");
  EXPECT_EQ(track.notes().at(0), "LOOP=1.03 3.21");

  constexpr int one_ms = sample_rate / 1000;  // frames, of two samples each
  constexpr double inaudible = 0.025;
  std::vector<float> before_start(2 * one_ms), before_end(2 * one_ms);
  track.read(std::lround(loop_start * sample_rate) - one_ms, one_ms, before_start.data());
  track.read(std::lround(loop_end * sample_rate) - one_ms, one_ms, before_end.data());
  for (int i = 0; i < 2 * one_ms; ++i) ASSERT_NEAR(before_end[i], before_start[i], inaudible);
}

}  // namespace
