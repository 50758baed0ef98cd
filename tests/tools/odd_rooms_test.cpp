// Lets the watcher look at every room of the game, level by level
#include "engine/audio.h"
#include "engine/draw.h"
#include "engine/files.h"
#include "level/cycle/levels.h"
#include "tests/stage.h"
#include "tools/checker/watch.h"

namespace {

std::vector<std::string> keys_of_levels() {
  std::vector<std::string> keys{""};  // no level has this key
  for (const Level& level : all_levels()) keys.emplace_back(level.key);
  return keys;
}

struct Watched : testing::TestWithParam<std::string> {
  std::vector<Room> rooms = rooms_of_play();
  Watched() {
    std::erase_if(rooms, [](Room room) { return level_of(room) != level_named(GetParam()); });
  }
};
INSTANTIATE_TEST_SUITE_P(Rooms, Watched, testing::ValuesIn(keys_of_levels()),
                         [](const auto& key) { return key.param.empty() ? "tower" : key.param; });

TEST_P(Watched, HaveNothingOdd) {
  Faults faults;
  audio::set_folder(files::data("sounds"));
  for (Room room : rooms) std::ranges::copy(watch_room(room), std::back_inserter(faults));
  audio::set_folder({});
  EXPECT_EQ(faults, Faults{});
}

TEST_P(Watched, HaveReadableSigns) {
  draw::add_pictures(files::data("pictures"));
  EXPECT_EQ(find_covered_signs(rooms), Faults{});
}

}  // namespace
