// The source has four storeys and an attic, and the storey of play has floors. An include goes sideways or down: see
// docs/house.md.

#include <gtest/gtest.h>

#include <fstream>

#include "engine/files.h"

enum Storey { engine, ground, looks, rules, watchers, cast, scenes, top, attic };

// If several beginnings of a path match, the longest counts.
static Storey storey_of(const std::string& path) {
  static const std::pair<std::string_view, Storey> storeys[] = {
      {"engine/", engine},
      {"frame/", ground}, {"input/", ground}, {"sound/", ground}, {"global.", ground}, {"states.", ground},
      {"sprites", ground},
      {"presentation/", looks},
      {"player/", rules}, {"enemies/framework/", rules}, {"level/", rules}, {"transformations/form.", rules},
      {"presentation/watchers/", watchers},
      {"enemies/", cast}, {"transformations/", cast}, {"level/objects/hazards/", cast},
      {"level/objects/rides/", cast}, {"level/objects/toys/", cast},
      {"bosses/", scenes}, {"story/", scenes}, {"level/culling.", scenes},
      {"attic/", attic},
  };
  std::pair<std::string_view, Storey> longest{"", top};
  for (const auto& row : storeys)
    if (path.starts_with(row.first) && row.first.size() > longest.first.size()) longest = row;
  return longest.second;
}

TEST(Storeys, NoIncludeGoesUp) {
  const files::Path src = files::data("src");
  int includes = 0;
  for (const auto& entry : std::filesystem::recursive_directory_iterator(src)) {
    if (!entry.is_regular_file()) continue;
    const std::string name = entry.path().lexically_relative(src).generic_string();
    std::ifstream file(entry.path());
    for (std::string line; std::getline(file, line);) {
      if (!line.starts_with("#include \"")) continue;
      const std::string included = line.substr(10, line.find('"', 10) - 10);
      if (included.ends_with("globals.h")) continue;  // the one `global` joins the globals of all folders
      ++includes;
      EXPECT_LE(storey_of(included), storey_of(name))
          << name << " includes " << included << ", which is on a higher storey";
    }
  }
  EXPECT_GT(includes, 1000);
}
