// Lets the watcher look at every room of the game, level by level
#include "engine/audio.h"
#include "engine/files.h"
#include "level/cycle/levels.h"
#include "tests/menus/real_pictures.h"
#include "tests/stage.h"
#include "tools/checker/watch.h"

namespace {

constexpr const Level* tower = nullptr;  // its rooms are of no level

std::vector<const Level*> tower_and_levels() {
  std::vector<const Level*> all{tower};
  for (const Level& level : all_levels()) all.push_back(&level);
  return all;
}

struct RoomsOfALevel : testing::TestWithParam<const Level*> {
  std::vector<Room> rooms = rooms_of_play();
  RoomsOfALevel() {
    std::erase_if(rooms, [](Room room) { return level_of(room) != GetParam(); });
  }
};
INSTANTIATE_TEST_SUITE_P(Rooms, RoomsOfALevel, testing::ValuesIn(tower_and_levels()),
                         [](const auto& level) { return std::string(level.param ? level.param->key : "tower"); });

TEST_P(RoomsOfALevel, HaveNothingOdd) {
  Faults faults;
  audio::set_folder(files::data("sounds"));  // to find sounds that never end
  for (Room room : rooms) std::ranges::copy(watch_room(room), std::back_inserter(faults));
  audio::set_folder({});
  EXPECT_EQ(faults, Faults{});
}

TEST_P(RoomsOfALevel, HaveReadableSigns) {
  expect_in_real_pictures([this] {
    std::string covered;
    for (const std::string& sign : find_covered_signs(rooms)) covered += sign + "\n";
    return covered;
  });
}

}  // namespace
