// Starts programs: a copy of this one, as every death test does, and the game, as a person does.

#include <gtest/gtest.h>
#include <sys/wait.h>

#include <cstdio>

#include "tests/shell.h"

TEST(Tests, DoNotTouchThePlayersFilesInADeathTest) {
  // In this style the child process runs the program anew from main. A plain fork would inherit
  // the folder that is already set, and the test would prove nothing.
  GTEST_FLAG_SET(death_test_style, "threadsafe");
  const auto exit_with_answer = [] {
    // The name stops before the process id, because the child has another id than its parent.
    const std::string folder_of_tests = std::filesystem::temp_directory_path() / "vantrell-test-";
    const bool is_apart = files::save_folder().native().starts_with(folder_of_tests);
    std::_Exit(is_apart ? 0 : 1);
  };
  EXPECT_EXIT(exit_with_answer(), testing::ExitedWithCode(0), "");
}

struct Answer {
  int status;  // with which the program has ended
  std::string said;
};
// Starts the game from a shell, on a system without a display.
static Answer run_game(const std::string& switches) {
  const std::string without_display = "env -u DISPLAY -u SDL_VIDEODRIVER WAYLAND_DISPLAY=none ";
  // The game's data goes to the test's own folder. A game that hangs is ended after 60 seconds,
  // and 2>&1 is needed because popen reads standard output alone.
  const std::string command = without_display + "XDG_DATA_HOME=" + word(files::save_folder()) + " timeout 60 " +
                              word(files::data("vantrell")) + ' ' + switches + " 2>&1";
  std::FILE* program = popen(command.c_str(), "r");
  std::string said(4096, '\0');
  // Keeps what was read, at most 4096 bytes.
  said.resize(std::fread(said.data(), 1, said.size(), program));
  const int status = pclose(program);
  return {WEXITSTATUS(status), said};
}

TEST(CommandLine, ReportsWhatIsWrongAndStartsNoGame) {
  // Status 2 stands for a command line that makes no sense, 1 for a sensible one that fails at a
  // file or for want of a display. /dev/full can be opened but not written, so its row shows that
  // failed writes are noticed too.
  const struct {
    const char* switches;
    int status;
    const char* says;
  } cases[] = {
      {"--help", 0, "Saves and options lie in /"},
      {"--fullscreen", 2, "no switch --fullscreen"},
      {"--record", 2, "needs a file"},
      {"--replay -debug", 2, "needs a file"},
      {"--shot", 2, "name the file"},
      {"--replay nowhere.keys", 1, "nowhere.keys: No such file"},
      {"--replay /dev/zero", 1, "no run of this version"},
      {"--record /dev/full", 1, "/dev/full cannot be written: No space"},
      {"--record /", 1, "/ cannot be written: Is a directory"},
      {"--shot room=moves out.jpg", 2, "\"out.jpg\" must end in"},
      {"--shot room=moves do='panic 9; pannic 9' /dev/null", 2, "no \"pannic 9\""},
      {"", 1, "no display. --shot"},
  };
  for (const auto& [switches, status, says] : cases) {
    const Answer answer = run_game(switches);
    EXPECT_EQ(answer.status, status) << switches;
    EXPECT_NE(answer.said.find(says), std::string::npos) << switches << " says " << answer.said;
  }
}
