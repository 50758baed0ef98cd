#include <gtest/gtest.h>

#include <cstdlib>

#include "tests/shell.h"

// The bench counts pages, draw calls, memory and allocations, in single rooms and in one whole game with its pictures.
TEST(Bench, FindsNoNumberAboveItsLimit) {
#ifdef SANITIZED
  GTEST_SKIP() << "the sanitizers need additional memory";
#endif
  std::filesystem::create_directories(files::save_folder());
  const files::Path report = files::save_folder() / "bench.txt";
  const std::string command = word(files::data("bench")) + " --counts >" + word(report) + " 2>&1";
  EXPECT_EQ(std::system(command.c_str()), 0) << files::read(report).text;
}
