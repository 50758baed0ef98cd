#include <gtest/gtest.h>

#include <cstdlib>
#include <fstream>
#include <sstream>

#include "tests/shell.h"

// The bench counts pages, draw calls, memory and allocations, in single rooms and in one whole game with its pictures.
TEST(Bench, FindsNoNumberAboveItsLimit) {
#ifdef __SANITIZE_ADDRESS__
  GTEST_SKIP() << "the sanitizers need additional memory";
#endif
  std::filesystem::create_directories(files::save_folder());
  const files::Path said = files::save_folder() / "said";
  const int result = std::system((word(files::data("build/bench")) + " --counts >" + word(said) + " 2>&1").c_str());
  std::ostringstream text;
  text << std::ifstream(said).rdbuf();
  EXPECT_EQ(result, 0) << text.str();
}
