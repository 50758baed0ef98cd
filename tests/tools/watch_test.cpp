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
    const char* what;
    const char* things;
    const char* oddity;  // the end of a report, which begins with the room and the thing
  } cases[] = {
      {.what = "a slime above water", .things = "water [30,16..40,16]\ncheeseslime 35,15", .oddity = "drowns"},
      {.what = "a slime of the escape, in the ground",
       .things = "cheeseslime 35,17 escape=true",
       .oddity = "dies by itself in pizza time"},
      {.what = "an ambush in the ground",
       .things = "supriseenemy 35,17",
       .oddity = "an enemy dies as it comes out"},
      {.what = "a spawner above water",
       .things = "water [30,16..40,16]\nbaddiespawner 35,14 content=obj_cheeseslime",
       .oddity = "drowns"},
      {.what = "a slime where a pillar rises in pizza time",
       .things = "minipillar 35,14..35,15\ncheeseslime 35,15",
       .oddity = "dies by itself in pizza time"},
      {.what = "a slime above water, on a block that is gone on a lap",
       .things = "water [30,16..40,16]\ndestroyable3 34,14\ncheeseslime 35,13 escape=true",
       .oddity = "drowns on the second lap"},
      {.what = "a slime below the room",
       .things = "cheeseslime 35,20 escape=true",
       .oddity = "falls out of the room in pizza time"},
      {.what = "a slime beside the room", .things = "cheeseslime 80,15", .oddity = "is suddenly gone"},
      {.what = "something that raises the combo", .things = "braggart 35,15", .oddity = "a combo begins by itself"},
      {.what = "a slime in the air", .things = "cheeseslime 35,8", .oddity = "hangs in the air, and falls"},
      {.what = "an enemy in a block", .things = "destroyable3 34,14\nminijohn 35,15", .oddity = "stands in a wall"},
      {.what = "a slime in a block, where it turns round and round",
       .things = "destroyable3 34,14\ncheeseslime 35,15",
       .oddity = "trembles"},
      {.what = "two enemies at one place",
       .things = "spitcheese 35,15\nspitcheese 35,15",
       .oddity = "stands in another enemy"},
      {.what = "an enemy that strikes at the door",
       .things = "ninja 7,15 left",
       .oddity = "a player who comes in by A is hurt at once"},
      {.what = "a slime that walks over a button",
       .things = "baddiebutton_perma 30,15\nbaddiegate 50,15\ncheeseslime 33,15 left",
       .oddity = "is pressed by itself"},
      {.what = "a priest in the air", .things = "priest 35,10", .oddity = "stands on nothing"},
      {.what = "a topping in the ground", .things = "collect 35,17", .oddity = "lies in a wall"},
      {.what = "a topping where a pillar rises in pizza time",
       .things = "escapecollect 35,15\nminipillar 35,15",
       .oddity = "lies in a wall in pizza time"},
      {.what = "two toppings at one place",
       .things = "collect 35,15\ncollect 35,15",
       .oddity = "lies on another one"},
      {.what = "a box behind the score", .things = "pizzaboxunopen 3,3", .oddity = "lies behind the screen's corner"},
  };
  int number = 0;
  for (const auto& one : cases) {
    ++number;
    const Room room = lay_out("odd_" + std::to_string(number), std::string("doorA 4,15\n") + one.things);
    const Faults faults = watch_room(room);
    EXPECT_TRUE(std::ranges::any_of(faults, [&](const std::string& fault) { return fault.ends_with(one.oddity); }))
        << one.what << ": " << testing::PrintToString(faults);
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
  const Faults faults = find_covered_signs({room});
  ASSERT_EQ(faults.size(), 1u);
  EXPECT_TRUE(faults[0].find("exitup") != std::string::npos) << faults[0];
}

}  // namespace
