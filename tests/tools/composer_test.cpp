/*
 * Runs the composer as a shell command in a scratch folder and judges it by its exit status, by
 * what it prints and by the sound files that it leaves. The fixture empties the folder before each
 * test, but builds within one test share it, so a second build shows what is kept, made anew or
 * removed. Faulty sources must be refused with file and line, and again when nothing has changed.
 * The last tests open the finished sounds and check their length and their samples.
 */
#include <gtest/gtest.h>

#include <cmath>
#include <cstdlib>
#include <fstream>
#include <optional>
#include <string>
#include <vector>

#include "engine/audio/sound_file.h"
#include "tests/shell.h"

namespace {

constexpr int sample_rate = 48000;  // of all that the composer writes

// The text of a score. Unless `timing` says otherwise, it is a loop of two bars, from second 0 to 2.
constexpr int line_of_timing = 3, line_of_notes = 8;
std::string score(const std::string& notes, const std::string& timing = "%%loop 0 2 2 bars") {
  return "X:1\nT:Trial\n" + timing + "\nM:4/4\nL:1/8\nK:C\nV:tune\n" + notes + "\n";
}

struct Composer : testing::Test {
  // `sounds` is built from `here`, so `here` must be declared first.
  const files::Path here = files::save_folder() / "composer", sounds = here / "sounds";

  Composer() {
    std::filesystem::remove_all(here);
    std::filesystem::create_directories(here);
  }
  // True only if the command ends with status 0. The environment is put before the command as a
  // shell assignment, such as SOUND_FONT=gone.sf2, and holds for that one run. Sources from
  // earlier calls stay in the folder.
  bool compose(const std::string& file, const std::string& text, const std::string& environment = "") {
    // The stream is a temporary, so the file is written and closed at the end of this statement,
    // before the composer reads it.
    std::ofstream(here / file) << text;
    const std::string composer = environment + ' ' + word(files::data("tools/composer"));
    return std::system(("cd " + word(here) + " && " + composer + ' ' + file + " sounds >said 2>&1").c_str()) == 0;
  }
  // Covers only the latest build, as each one overwrites the file, with errors and normal output
  // together.
  std::string said() const { return files::read(here / "said").text; }

  struct Fault {
    const char* what;
    std::string text;         // of the file
    std::optional<int> line;  // none: the fault lies in no single line
    std::string says;         // a word of the message
    std::string environment = "";
  };
  // Builds twice: the second build must find the fault, too.
  void expect_fault(const std::string& file, const Fault& fault) {
    SCOPED_TRACE(fault.what);
    const files::Path copy = sounds / file;  // of the source: with it, the next build would skip the fault
    const std::string where = file + ":" + (fault.line ? std::to_string(*fault.line) + ":" : "");
    for (int build = 0; build < 2; ++build) {
      EXPECT_FALSE(compose(file, fault.text, fault.environment));
      EXPECT_NE(said().find(where), std::string::npos) << said();
      EXPECT_NE(said().find(fault.says), std::string::npos) << said();
      EXPECT_FALSE(std::filesystem::exists(copy));
    }
  }
};

TEST_F(Composer, StopsAtAFaultInAScoreWithItsFileAndLineInEveryBuild) {
  // `~*A` is a voice's own part A, here `~tuneA`
  const std::string parts = "m: ~song = ~*A~*B\nm: ~tuneA = C4 E4|\n";
  const Fault faults[] = {
      {"no note", score("C4 E4|G4 ?4 c4|"), line_of_notes, "Error"},
      {"a short bar", score("C4 E4|G4 c2|", "%%once 0 2 2 bars"), line_of_notes, "Bar"},
      {"a bar too many", score("C4 E4|G4 c4|C8|"), line_of_timing, "3 bars are written, not 2"},
      {"a bass that ends too soon", score("C4 E4|G4 c4|\nV:bass\nC,8|"), {}, "long"},
      {"an unknown part", score("C4 E4|~nobody"), line_of_notes, "~nobody"},
      {"a voice without its part B", parts + score("~song"), 2 + line_of_notes, "~tuneB"},
      {"no time", score("C4 E4|G4 c4|", "% whenever"), 1, "when it plays"},
      {"rests alone", score("z8|z8|"), 1, "nothing is heard"},
      {"a missing sound font", score("C4 E4|G4 c4|"), 1, "gone.sf2", "SOUND_FONT=gone.sf2"},
  };
  for (const Fault& fault : faults) expect_fault("a.abc", fault);
}

TEST_F(Composer, StopsAtAFaultInASoundWithItsFileAndLineInEveryBuild) {
  const std::string thud = "# A thud\nthud -12 synth .1 sine 200/80\n";
  const struct {
    const char *what, *sound, *says;
  } faults[] = {
      {"no loudness", "bang synth .1 pinknoise", "how loud"},
      {"a step that sox does not know", "bang -9 synth .1 pinknoise lowpas 300", "sox"},
      {"no length", "bang -9 synth .1 sine 90 then synth sine 80", "length"},
      {"no note", "bang -9 sing .1 900 C4 H4", "H4"},
      {"a silent part", "bang -9 synth .1 sine 90 and synth .1 square 200/80", "silent"},
      {"rests alone", "bang -9 play .1 square z z", "nothing is heard"},
  };
  for (const auto& [what, sound, says] : faults) expect_fault("a.txt", {what, thud + sound, /*line=*/3, says});
}

const std::string hiss = "hiss -20 synth .1 pinknoise\n", beep = "beep -15 synth .1 sine 440\n";

TEST_F(Composer, MakesOnlyNewSoundsAndRemovesThoseWithoutALine) {
  ASSERT_TRUE(compose("a.txt", hiss + beep)) << said();
  ASSERT_TRUE(compose("a.txt", hiss + "boop -15 synth .1 sine 220\n"));
  // Only the new sound is named: the line of hiss is unchanged, so it is not made again. The line
  // of beep is gone, and its file must go too.
  EXPECT_EQ(said(), "  boop\n");
  EXPECT_FALSE(std::filesystem::exists(sounds / "beep.ogg"));
}

TEST_F(Composer, KeepsASoundWhoseLineHasGoneToAnotherTable) {
  ASSERT_TRUE(compose("a.txt", hiss + beep)) << said();
  // Now both tables have the line for beep. When a.txt then drops it, b.txt still needs the file.
  ASSERT_TRUE(compose("b.txt", beep));
  ASSERT_TRUE(compose("a.txt", hiss));
  EXPECT_TRUE(std::filesystem::exists(sounds / "beep.ogg"));
}

TEST_F(Composer, KeepsNothingOfAFailedBuild) {
  ASSERT_TRUE(compose("a.txt", hiss + beep)) << said();
  const std::string first = files::read(sounds / "hiss.ogg").text;
  // The louder hiss is valid, the silent beep is not. The build as a whole must fail without
  // leaving the new hiss behind.
  const std::string louder_hiss = "hiss -10 synth .2 pinknoise\n", silence = "beep -15 synth .1 sine 220 vol 0\n";
  ASSERT_FALSE(compose("a.txt", louder_hiss + silence));
  ASSERT_TRUE(compose("a.txt", hiss + beep));
  // Compares inside EXPECT_TRUE, since EXPECT_EQ would print the bytes of both sound files on
  // failure.
  EXPECT_TRUE(files::read(sounds / "hiss.ogg").text == first);
}

TEST_F(Composer, JoinsSungNotesAToneAndPlayedNotes) {
  const std::string aria = "aria -12 sing .1 900 C4 G4 then synth .2 sine 90 then play .3 square C5 z\n";
  ASSERT_TRUE(compose("a.txt", aria)) << said();
  // Each length is per note, and the rest z counts as one: .2 + .2 + .6 = 1 second, or 48000
  // frames. Rounding absorbs the error of adding such fractions.
  const double sung = 2 * .1, tone = .2, played = 2 * .3;  // seconds
  EXPECT_EQ(SoundReader(sounds / "aria.ogg").shape().frames, std::lround(sample_rate * (sung + tone + played)));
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
  // At the end of the loop, playback jumps back to its start. The jump is smooth if the last
  // millisecond before the end sounds like the one before the start, so these 48 frames are
  // compared: from frame 49392 and from frame 154032.
  track.read(std::lround(loop_start * sample_rate) - one_ms, one_ms, before_start.data());
  track.read(std::lround(loop_end * sample_rate) - one_ms, one_ms, before_end.data());
  for (int i = 0; i < 2 * one_ms; ++i) ASSERT_NEAR(before_end[i], before_start[i], inaudible);
}

}  // namespace
