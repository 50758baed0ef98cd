#include <gtest/gtest.h>

#include <cstdlib>
#include <fstream>
#include <string>

#include "tests/shell.h"

namespace {

// Writes tracks, and asks `tools/notes --faults` about them. In a score, c4 is the note C for half a bar, C4 the one an
// octave lower, and ^c4 the one half a tone higher. A | ends a bar.
struct Notes : testing::Test {
  const files::Path folder = files::save_folder() / "notes";

  Notes() {
    std::filesystem::remove_all(folder);
    std::filesystem::create_directories(folder);
  }
  // Writes a loop of four bars, which lasts 8 seconds, as the MIDI file that the build keeps.
  void write_track(const std::string& track, const std::string& voices, const std::string& more_header = "") {
    const std::string header = "X:1\n%%loop 0 8 4 bars\n" + more_header + "M:4/4\nL:1/8\nK:C\n";
    std::ofstream(folder / "score") << header << voices << "\n";
    const std::string midi = word(folder / (track + ".1.mid"));
    ASSERT_EQ(std::system(("abc2midi " + word(folder / "score") + " -o " + midi + " >/dev/null").c_str()), 0);
  }
  std::string faults(const files::Path& tracks, const std::string& track = "") const {
    const std::string command = "NOTES=" + word(tracks) + ' ' + word(files::data("tools/notes")) + " --faults " + track;
    const bool succeeds = std::system((command + " >" + word(folder / "said") + " 2>&1").c_str()) == 0;
    const std::string said = files::read(folder / "said").text;
    EXPECT_EQ(succeeds, said.empty()) << "it should fail exactly when it reports a fault";
    return said;
  }
};

// Two notes a half tone apart rub when they sound together on a beat. They may do so only if one of them is short, and
// its player goes on to the other. Here F rubs against the bass's E, and G sharp against its G.
const std::string bass = "\nV:bass\nC4 E4|D8|G8|C8|";
const std::string half_tones = "V:tune\nc4 f4|f4 d4|g4 ^g4|c'8|" + bass;

TEST_F(Notes, AHalfToneOnABeatIsReported) {
  write_track("wrong", half_tones);
  const std::string found = faults(folder);
  EXPECT_NE(found.find("bar 1, beat 3: E4 against F5"), std::string::npos) << found;
  EXPECT_NE(found.find("bar 3, beat 3: G4 against Ab5"), std::string::npos) << found;
}

TEST_F(Notes, AHalfToneThatResolvesOrIsIntendedIsNotReported) {
  write_track("without", "V:tune\nc2d2 e4|f2ed c4|g4 b4|c'8|" + bass);
  write_track("resolves", "V:tune\nc4 f2e2|f4 d4|^g2=g2 b4|c'8|" + bass);
  write_track("intended", half_tones, "%%wrong on purpose\n");
  EXPECT_EQ(faults(folder), "");
}

TEST_F(Notes, ATrackThatOnlyRepeatsItselfIsReported) {
  write_track("varied", "V:tune\nc4 d4|e4 f4|c4 d4|g8|");
  EXPECT_EQ(faults(folder), "");
  write_track("repeated", "V:tune\nc4 d4|e4 f4|c4 d4|e4 f4|");
  const std::string found = faults(folder);
  EXPECT_NE(found.find("repeated.1"), std::string::npos) << found;
}

TEST_F(Notes, AMissingTrackIsReported) {
  write_track("varied", "V:tune\nc4 d4|e4 f4|c4 d4|g8|");
  EXPECT_EQ(faults(folder, "varied"), "");
  EXPECT_EQ(faults(folder, "vraied"), "There are no notes of vraied.\n");
}

TEST_F(Notes, NoTrackOfTheGameHasAFault) {
  ASSERT_TRUE(std::filesystem::exists(files::data("sounds/music_title.1.mid"))) << "the build has kept no notes";
  EXPECT_EQ(faults(files::data("sounds")), "");
}

}  // namespace
