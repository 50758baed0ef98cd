// The shell scripts that build and test, in a small checkout with stand-ins for the programs that they start

#include <gtest/gtest.h>

#include <cstdlib>
#include <fstream>
#include <string>

#include "engine/files.h"
#include "tests/shell.h"

namespace {

// Puts a small checkout together file by file. A test takes the real script that it is about,
// writes programs that do as little as the script needs, runs it, and reads what it said. Each run
// overwrites the output of the one before, so said() must be read before the next run.
struct Scripts : testing::Test {
  const files::Path checkout = files::save_folder() / "checkout";

  // Creates the folders on the way and replaces a file that exists. The stream closes at the end
  // of its statement, so the text is complete before the file is made executable and a shell
  // starts it.
  void write(const std::string& file, const std::string& text) {
    std::filesystem::create_directories((checkout / file).parent_path());
    std::ofstream(checkout / file) << text;
    std::filesystem::permissions(checkout / file, std::filesystem::perms::owner_all);
  }
  void write_program(const std::string& file, const std::string& commands) { write(file, "#!/bin/sh\n" + commands); }
  void take(const std::string& script) { write(script, files::read(files::data(script)).text); }  // from this checkout
  // Programs in bin/ stand in for the system's. Returns whether the command succeeds.
  bool run(const std::string& command) {
    // The checkout's bin comes first in PATH and hides the system's programs of the same name; the
    // rest of PATH stays, as the scripts still need such tools as tr and sed.
    const std::string in_checkout = "cd " + word(checkout) + " && PATH=" + word(checkout / "bin") + ":$PATH ";
    return std::system((in_checkout + command + " >said 2>&1").c_str()) == 0;
  }
  std::string said() const { return files::read(checkout / "said").text; }
};

TEST_F(Scripts, ABuildIsPreparedAnewInAnotherFolder) {
  take("tools/build");
  // Every package that tools/build asks for counts as installed.
  write_program("bin/dpkg-query", "tr ' ' '\\n' <tools/build | sed 's/^/installed /'");
  // The two programs make the preparation visible: cmake overwrites build.ninja, and ninja prints
  // it, so the last line said tells whether cmake has run.
  write_program("bin/cmake", "echo prepared anew >build/build.ninja");
  write_program("bin/ninja", "cat build/build.ninja");
  const std::string elsewhere = checkout.parent_path();
  // A cache that names this checkout leaves the build as it was; one that names another folder
  // forces a new preparation.
  for (const auto& [folder, built] : {std::pair{checkout.string(), "as it was\n"}, {elsewhere, "prepared anew\n"}}) {
    write("build/build.ninja", "as it was\n");
    write("build/CMakeCache.txt", "CMAKE_HOME_DIRECTORY:INTERNAL=" + folder + "\n");
    EXPECT_TRUE(run("tools/build all"));
    EXPECT_TRUE(said().ends_with(built)) << said();
  }
}

TEST_F(Scripts, AProgramThatFailsAfterItsLastTestIsReported) {
  take("test");
  write_program("tools/build", "");
  const std::string one_test = "echo '[==========] Running 1 test from 1 test suite.'\n"
                               "echo '[ RUN      ] A.B'\n"
                               "echo '[       OK ] A.B (0 ms)'\n"
                               "echo '[==========] 1 test from 1 test suite ran. (0 ms total)'\n";
  write_program("build/attic_tests", one_test);
  write_program("build/tests", one_test);
  EXPECT_TRUE(run("./test")) << said();
  // The lines of the tests still report success, so the script has to go by the exit status.
  write_program("build/tests", one_test + "echo 'leaked 8 bytes'\nexit 23\n");
  EXPECT_FALSE(run("./test"));
  EXPECT_NE(said().find("leaked 8 bytes"), std::string::npos) << said();
}

TEST_F(Scripts, ARoomCheckThatBreaksOffSaysWhy) {
  take("tools/room");
  write_program("tools/build", "");
  // The message goes to the error output, which the script must not swallow; run() collects both
  // outputs in one file.
  write_program("build/room", "echo 'a damaged table' >&2\nexit 3\n");
  EXPECT_FALSE(run("tools/room check"));
  EXPECT_EQ(said(), "a damaged table\n");
}

}  // namespace
