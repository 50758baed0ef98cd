// Lets the watcher look at every room of the game.
#include "engine/audio.h"
#include "engine/draw.h"
#include "engine/files.h"
#include "level/cycle/levels.h"
#include "tests/stage.h"
#include "tools/checker/watch.h"

namespace {

// The keys of all levels. "" stands for all rooms outside the levels: the tower, the bosses and the rest.
std::vector<std::string> places() {
  std::vector<std::string> keys{""};
  for (const Level& level : all_levels()) keys.emplace_back(level.key);
  return keys;
}

struct Watched : testing::TestWithParam<std::string> {
  std::vector<Room> rooms = rooms_of_play();
  Watched() {
    std::erase_if(rooms, [](Room room) { return level_of(room) != level_named(GetParam()); });
  }
};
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
INSTANTIATE_TEST_SUITE_P(Rooms, Watched, testing::ValuesIn(places()),
                         [](const auto& one) { return one.param.empty() ? "tower" : one.param; });

}  // namespace
