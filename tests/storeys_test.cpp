// The house has four storeys, and an include goes sideways or down: see docs/house.md.

#include <gtest/gtest.h>

#include <fstream>
#include <map>

#include "engine/files.h"

static int storey_of(const files::Path& in_src) {
  enum { engine, ground, play, top };
  static const std::map<std::string, int> storeys = {
      {"engine", engine},
      {"frame", ground}, {"input", ground}, {"sound", ground}, {"global", ground}, {"states", ground},
      {"sprites", ground},
      {"player", play}, {"enemies", play}, {"level", play}, {"transformations", play}, {"bosses", play},
      {"story", play}, {"presentation", play},
      {"main", top}, {"startup", top}, {"menus", top}, {"rooms", top}, {"devtools", top}};
  const auto found = storeys.find(in_src.begin()->stem().string());
  return found == storeys.end() ? top + 1 : found->second;  // tools and tests lie above all
}

TEST(Storeys, NoIncludeGoesUp) {
  const files::Path src = files::data("src");
  int includes = 0;
  for (const auto& entry : std::filesystem::recursive_directory_iterator(src)) {
    if (!entry.is_regular_file()) continue;
    const files::Path name = entry.path().lexically_relative(src);
    std::ifstream file(entry.path());
    for (std::string line; std::getline(file, line);) {
      if (!line.starts_with("#include \"")) continue;
      const files::Path included = line.substr(10, line.find('"', 10) - 10);
      if (name == "global.h" && included.filename() == "globals.h") continue;
      ++includes;
      EXPECT_LE(storey_of(included), storey_of(name)) << name << " includes " << included;
    }
  }
  EXPECT_GT(includes, 1000);
}
