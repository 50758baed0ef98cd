#include <gtest/gtest.h>
#include <unistd.h>

#include "engine/draw.h"
#include "engine/files.h"
#include "engine/input.h"
#include "engine/world.h"
#include "global.h"
#include "startup.h"

// Every test begins with an empty folder for the player's files, with the rooms as they are on disk,
// without modifications, and with nobody at the keys.
struct FreshStart : testing::EmptyTestEventListener {
  files::Path folder = std::filesystem::temp_directory_path() / ("vantrell-test-" + std::to_string(getpid()));
  FreshStart() { files::set_save_folder(folder); }  // the copy that a death test starts gets no OnTestStart
  void OnTestStart(const testing::TestInfo&) override { files::set_save_folder(folder); }
  void OnTestEnd(const testing::TestInfo&) override {
    forget_rooms();
    draw::close_offscreen();
    input::reset();
    static_cast<Mods&>(global) = {};
    files::finish();
    std::filesystem::remove_all(folder);
  }
};

int main(int count, char** words) {
  setenv("ALSOFT_DRIVERS", "null", 1);  // no test is heard, and none needs a sound card
  testing::InitGoogleTest(&count, words);
  testing::UnitTest::GetInstance()->listeners().Append(new FreshStart);
  set_up_game();
  all_kinds();  // are numbered now: a test may compare them before it has made anything
  return RUN_ALL_TESTS();
}
