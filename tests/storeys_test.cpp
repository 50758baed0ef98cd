// The source has four storeys and an attic, and the storey of play has floors. An include goes sideways or down: see
// docs/house.md.

#include <gtest/gtest.h>

#include <fstream>
#include <string>

#include "engine/files.h"

enum Storey { engine, ground, looks, rules, watchers, cast, scenes, top, attic };  // from looks to scenes: play

// The storey of a path in src/. Of several beginnings that match, the last one counts.
static Storey storey_of(const std::string& path) {
  static constexpr std::pair<std::string_view, Storey> storeys[] = {
      {"engine/", engine},
      {"frame/", ground}, {"input/", ground}, {"sound/", ground}, {"global.", ground}, {"states.", ground},
      {"sprites", ground},
      {"presentation/", looks}, {"presentation/watchers/", watchers}, {"player/", rules},
      {"enemies/", cast}, {"enemies/framework/", rules}, {"transformations/", cast}, {"transformations/form.", rules},
      {"level/", rules}, {"level/objects/hazards/", cast}, {"level/objects/rides/", cast},
      {"level/objects/toys/", cast}, {"level/culling.", scenes},
      {"bosses/", scenes}, {"story/", scenes}, {"attic/", attic},
  };
  Storey found = top;
  for (const auto& [beginning, storey] : storeys)
    if (path.starts_with(beginning)) found = storey;
  return found;
}

TEST(Storeys, NoIncludeGoesUp) {
  constexpr std::string_view include = "#include \"";
  const files::Path src = files::data("src");
  int includes = 0;
  for (const auto& entry : std::filesystem::recursive_directory_iterator(src)) {
    if (!entry.is_regular_file()) continue;
    const std::string name = entry.path().lexically_relative(src).generic_string();
    std::ifstream code(entry.path());
    for (std::string line; std::getline(code, line);) {
      if (!line.starts_with(include)) continue;
      line.erase(0, include.size());
      const std::string included = line.substr(0, line.find('"'));
      if (included.ends_with("globals.h")) continue;  // the one `global` joins the globals of all folders
      ++includes;
      EXPECT_LE(storey_of(included), storey_of(name))
          << name << " includes " << included << ", which is on a higher storey";
    }
  }
  EXPECT_GT(includes, 1000) << "the test should find the source";
}
