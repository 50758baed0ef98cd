#include <gtest/gtest.h>
#include <unistd.h>

#include <exception>

#include "engine/draw.h"
#include "engine/files.h"
#include "engine/input.h"
#include "engine/world.h"
#include "global.h"
#include "startup.h"

// Begins every test with an empty folder for the player's files, the rooms as they are on disk, the usual options, no
// mods and no key pressed.
struct FreshStart : testing::EmptyTestEventListener {
  files::Path folder = std::filesystem::temp_directory_path() / ("vantrell-test-" + std::to_string(getpid()));
  // A death test starts a copy of this program, which gets no OnTestStart.
  FreshStart() { files::set_save_folder(folder); }
  void OnTestStart(const testing::TestInfo&) override { files::set_save_folder(folder); }
  void OnTestEnd(const testing::TestInfo&) override {
    forget_rooms();
    draw::close_offscreen();
    input::reset();
    static_cast<Options&>(global) = {};
    static_cast<Mods&>(global) = {};
    files::finish();
    std::filesystem::remove_all(folder);
  }
};

// Lets a failed ASSERT end the whole test, also when it stands in a helper.
struct AssertEndsTest : testing::EmptyTestEventListener {
  void OnTestPartResult(const testing::TestPartResult& result) override {
    const bool is_exception = std::current_exception() != nullptr;  // which has ended the test already
    if (result.fatally_failed() && !is_exception) throw testing::AssertionException(result);
  }
};

int main(int count, char** words) {
  setenv("ALSOFT_DRIVERS", "null", 1);  // no test makes a sound or needs a sound card
  testing::InitGoogleTest(&count, words);
  testing::UnitTest::GetInstance()->listeners().Append(new FreshStart);
  testing::UnitTest::GetInstance()->listeners().Append(new AssertEndsTest);  // the last, because it throws
  set_up_game();
  all_kinds();  // numbers the kinds, so that a test may compare them before it makes anything
  return RUN_ALL_TESTS();
}
