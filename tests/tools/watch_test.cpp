#include "tools/checker/watch.h"

#include "engine/audio.h"
#include "engine/draw.h"
#include "engine/files.h"
#include "global.h"
#include "level/objects/blows/blasts.h"
#include "sound/events.h"
#include "tests/stage.h"
#include "tools/rooms/layout.h"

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
  EXPECT_EQ(read_signs(rooms), Faults{});
}
INSTANTIATE_TEST_SUITE_P(Rooms, Watched, testing::ValuesIn(places()),
                         [](const auto& one) { return one.param.empty() ? "tower" : one.param; });

// A hall of 60 by 18 cells. What stands on its floor is in row 15; rows 16 and 17 are ground. So a thing in row 17 is
// stuck in the ground, and one in row 20 or column 80 lies outside.
Room lay_out(const std::string& name, const std::string& things) {
  const std::string wall(60, '#'), air = "#" + std::string(58, '.') + "#\n";
  std::string rows = wall + "\n";
  for (int row = 1; row < 16; ++row) rows += air;
  const std::string file = (files::data("rooms") / "test" / name).string();
  const Room room = room_named(name);
  add_room(*parse_room(room, with_layout("", file, rows + wall + "\n" + wall + "\n\n" + things), file));
  return room;
}

// Raises the combo, although nobody fights.
struct obj_braggart : Instance {
  KIND(obj_braggart, Instance)
  void step() override { ++global.combo; }
};
DEFINE_KIND(obj_braggart)

// Kills with the blast of a bomb, without any player near.
struct obj_blaster : Instance {
  KIND(obj_blaster, Instance)
  void create() override { alarms[0] = 60; }
  void alarm(int) override { make<obj_canonexplosion>(x, y); }
};
DEFINE_KIND(obj_blaster)

TEST(Watcher, FindsEveryKindOfOddity) {
  const struct {
    const char* things;
    const char* oddity;  // the end of a report, which begins with the room and the thing
  } cases[] = {
      {"water [30,16..40,16]\ncheeseslime 35,15", "drowns"},
      {"cheeseslime 35,17 escape=true", "dies by itself in pizza time"},
      {"supriseenemy 35,17", "an enemy dies as it comes out"},
      {"water [30,16..40,16]\nbaddiespawner 35,14 content=obj_cheeseslime", "drowns"},
      {"minipillar 35,14..35,15\ncheeseslime 35,15", "dies by itself in pizza time"},
      {"water [30,16..40,16]\ndestroyable3 34,14\ncheeseslime 35,13 escape=true", "drowns on the second lap"},
      {"cheeseslime 35,20 escape=true", "falls out of the room in pizza time"},
      {"cheeseslime 80,15", "is suddenly gone"},
      {"braggart 35,15", "a combo begins by itself"},
      {"cheeseslime 35,8", "hangs in the air, and falls"},
      {"destroyable3 34,14\nminijohn 35,15", "stands in a wall"},
      {"destroyable3 34,14\ncheeseslime 35,15", "trembles"},
      {"spitcheese 35,15\nspitcheese 35,15", "stands in another enemy"},
      {"ninja 7,15 left", "a player who comes in by A is hurt at once"},
      {"baddiebutton_perma 30,15\nbaddiegate 50,15\ncheeseslime 33,15 left", "is pressed by itself"},
      {"priest 35,10", "stands on nothing"},
      {"collect 35,17", "lies in a wall"},
      {"escapecollect 35,15\nminipillar 35,15", "lies in a wall in pizza time"},
      {"collect 35,15\ncollect 35,15", "lies on another one"},
      {"pizzaboxunopen 3,3", "lies behind the screen's corner"},
  };
  int number = 0;
  for (const auto& one : cases) {
    const Room room = lay_out("odd_" + std::to_string(++number), std::string("doorA 4,15\n") + one.things);
    const Faults faults = watch_room(room);
    EXPECT_TRUE(std::ranges::any_of(faults, [&](const std::string& fault) { return fault.ends_with(one.oddity); }))
        << one.things << ": " << testing::PrintToString(faults);
  }
}

TEST(Watcher, FindsNothingOddInASoundRoom) {
  EXPECT_EQ(watch_room(lay_out("sound", "doorA 4,15\ncheeseslime 35,15\ncollect 30,15\npriest 50,15")), Faults{});
}

TEST(Watcher, AllowsAnEnemyToDieByABlast) {
  EXPECT_EQ(watch_room(lay_out("bombed", "doorA 4,15\nblaster 12,15\ncheeseslime 12,15")), Faults{});
}

struct obj_hummer : Instance {
  KIND(obj_hummer, Instance)
  void create() override { sound_event_instance_play(sound_event_create_instance("event:/sfx/kingghost/loop")); }
};
DEFINE_KIND(obj_hummer)

TEST(Watcher, ReportsASoundThatNeverEnds) {
  audio::set_folder(files::data("sounds"));
  const Faults faults = watch_room(lay_out("hum", "doorA 4,15\nhummer 20,15"));
  audio::set_folder({});
  EXPECT_EQ(faults, Faults{"hum: sfx/kingghost/loop never ends"});
}

TEST(Watcher, ReportsASignHiddenByTheGround) {
  draw::add_pictures(files::data("pictures"));
  const Room room = lay_out("signs",
                            "doorA 4,15\n\nPizza time: depth=140\n"
                            "spr_waysign_exitleft 20,15\nspr_waysign_exitup 40,17");
  const Faults faults = read_signs({room});
  ASSERT_EQ(faults.size(), 1u);
  EXPECT_TRUE(faults[0].find("exitup") != std::string::npos) << faults[0];
}

}  // namespace
