#include <gtest/gtest.h>

#include <cmath>
#include <cstdlib>
#include <fstream>
#include <sstream>

#include "engine/audio/sound_file.h"
#include "tests/shell.h"

namespace {

std::string text_of(const files::Path& file) {
  std::ostringstream text;
  text << std::ifstream(file).rdbuf();
  return text.str();
}

// A score, whose notes are in line 8
std::string score(const std::string& notes, const std::string& when = "%%loop 0 2 2 bars") {
  return "X:1\nT:Trial\n" + when + "\nM:4/4\nL:1/8\nK:C\nV:tune\n" + notes + "\n";
}

struct Composer : testing::Test {
  const files::Path here = files::save_folder() / "composer", sounds = here / "sounds";

  Composer() {
    std::filesystem::remove_all(here);
    std::filesystem::create_directories(here);
  }
  bool plays(const std::string& file, const std::string& text, const std::string& setting = "") {
    std::ofstream(here / file) << text;
    std::ostringstream command;
    command << "cd " << word(here) << " && " << setting << ' ' << word(files::data("tools/composer")) << ' ' << file
            << " sounds >said 2>&1";
    return std::system(command.str().c_str()) == 0;
  }
  std::string said() const { return text_of(here / "said"); }
};

TEST_F(Composer, StopsAtAFaultWithItsFileAndLineInEveryBuild) {
  const std::string thud = "# A thud\nthud -12 synth .1 sine 200/80\n";
  const struct {
    std::string file, text, where, why, setting = "";
  } faults[] = {
      {"a.abc", score("C4 E4|G4 ?4 c4|"), "a.abc:8:", "Error"},
      {"a.abc", score("C4 E4|G4 c2|", "%%once 0 2 2 bars"), "a.abc:8:", "Bar"},
      {"a.abc", score("C4 E4|G4 c4|C8|"), "a.abc:3:", "3 bars are written, not 2"},
      {"a.abc", score("C4 E4|G4 c4|\nV:bass\nC,8|"), "a.abc:", "long"},
      {"a.abc", score("C4 E4|~nobody"), "a.abc:8:", "~nobody"},
      {"a.abc", "m: ~song = ~*A~*B\nm: ~tuneA = C4 E4|\n" + score("~song"), "a.abc:10:", "~tuneB"},
      {"a.abc", score("C4 E4|G4 c4|", "% whenever"), "a.abc:1:", "when it plays"},
      {"a.abc", score("z8|z8|"), "a.abc:1:", "nothing is heard"},
      {"a.abc", score("C4 E4|G4 c4|"), "a.abc:1:", "gone.sf2", "SOUND_FONT=gone.sf2"},
      {"a.txt", thud + "bang synth .1 pinknoise", "a.txt:3:", "how loud"},
      {"a.txt", thud + "bang -9 synth .1 pinknoise lowpas 300", "a.txt:3:", "sox"},
      {"a.txt", thud + "bang -9 synth .1 sine 90 then synth sine 80", "a.txt:3:", "length"},
      {"a.txt", thud + "bang -9 sing .1 900 C4 H4", "a.txt:3:", "H4"},
      {"a.txt", thud + "bang -9 synth .1 sine 90 and synth .1 square 200/80", "a.txt:3:", "silent"},
      {"a.txt", thud + "bang -9 play .1 square z z", "a.txt:3:", "nothing is heard"},
  };
  for (const auto& fault : faults) {
    SCOPED_TRACE(fault.text);
    for (int build = 0; build < 2; ++build) {
      EXPECT_FALSE(plays(fault.file, fault.text, fault.setting));
      EXPECT_NE(said().find(fault.where), std::string::npos) << said();
      EXPECT_NE(said().find(fault.why), std::string::npos) << said();
      EXPECT_FALSE(std::filesystem::exists(sounds / fault.file)) << "a file there would make the next build skip it";
    }
  }
}

TEST_F(Composer, MakesOnlyChangedSoundsAndKeepsNothingOfAFailedBuild) {
  const std::string hiss = "hiss -20 synth .1 pinknoise\n", beep = "beep -15 synth .1 sine 440\n";
  ASSERT_TRUE(plays("a.txt", hiss + beep)) << said();
  const std::string first = text_of(sounds / "hiss.ogg");

  ASSERT_TRUE(plays("a.txt", hiss + "boop -15 synth .1 sine 220\n"));
  EXPECT_EQ(said(), "  boop\n");
  EXPECT_FALSE(std::filesystem::exists(sounds / "beep.ogg"));

  ASSERT_FALSE(plays("a.txt", "hiss -10 synth .2 pinknoise\nboop -15 synth .1 sine 220 vol 0\n"));
  ASSERT_TRUE(plays("a.txt", hiss + beep));
  EXPECT_TRUE(text_of(sounds / "hiss.ogg") == first);
}

TEST_F(Composer, CanSingAndPlayBeforeAndAfterOtherSteps) {
  ASSERT_TRUE(plays("a.txt", "aria -12 sing .1 900 C4 G4 then synth .2 sine 90 then play .3 square C5 z\n")) << said();
  EXPECT_EQ(SoundReader(sounds / "aria.ogg").shape().frames, std::lround(48000 * (2 * .1 + .2 + 2 * .3)));
}

TEST_F(Composer, ContinuesAHeldNoteOverTheJumpOfALoop) {
  // A tuba has such a smooth wave that any step in it stands out.
  const std::string held = score("[I:MIDI=program 58]C,,8-|C,,8-|C,,8|", "%%loop 1.03 3.21 2 bars after 1");
  ASSERT_TRUE(plays("a.abc", held)) << said();
  SoundReader track(sounds / "music_a.ogg");
  EXPECT_EQ(track.notes().at(0), "LOOP=1.03 3.21");

  constexpr int frames = 2400;
  std::vector<float> before_start(2 * frames), before_end(2 * frames);
  track.read(std::lround(1.03 * 48000) - frames, frames, before_start.data());
  track.read(std::lround(3.21 * 48000) - frames, frames, before_end.data());
  for (int i = 2 * (frames - 48); i < 2 * frames; ++i) ASSERT_NEAR(before_end[i], before_start[i], 0.025);
}

}  // namespace
