/*
 * Plants an oddity in a small hall and checks that the watcher reports it, or leaves the hall in
 * order and checks that it stays silent. hall_with writes the hall as a layout, parses it and adds
 * it to the rooms; the Room it returns goes to watch_room or find_covered_signs. Every hall bears
 * the same name, so each is watched before the next is made. The kinds defined here cause on
 * purpose what no ordinary thing in a hall would do.
 */
#include "tools/checker/watch.h"

#include "engine/audio.h"
#include "engine/files.h"
#include "global.h"
#include "level/objects/blows/blasts.h"
#include "sound/events.h"
#include "tests/menus/real_pictures.h"
#include "tests/stage.h"
#include "tools/rooms/layout.h"

namespace {

// A hall of 60 by 18 cells, with a door on the left and these things. What stands on its floor is in row 15; rows 16
// and 17 are ground. So a thing in row 17 is stuck in the ground, and one in row 20 or column 80 lies outside.
Room hall_with(const std::string& things) {
  const std::string wall = std::string(60, '#') + "\n", air = "#" + std::string(58, '.') + "#\n";
  std::string layout = wall;
  // With the ceiling in row 0 and two rows of ground below, these 15 rows make up the 18.
  for (int row = 1; row <= 15; ++row) layout += air;
  // The blank line ends the drawing, and from there on each line places a thing. The door comes
  // first because the player needs a way in.
  layout += wall + wall + "\ndoorA 4,15\n" + things;
  const Room hall = room_named("hall");
  const std::string file = (files::data("rooms") / "test/hall.tmx").string();
  add_room(*parse_room(hall, with_layout({.path = file}, layout), file));
  return hall;
}

// Raises the combo, although nobody fights.
struct obj_braggart : Instance {
  KIND(obj_braggart, Instance)
  void step() override { ++global.combo; }
};
// Makes the kind known by its name, so that a layout can place it; there it is written without
// obj_, as "braggart 35,15".
DEFINE_KIND(obj_braggart)

TEST(Watcher, FindsEveryKindOfOddity) {
  // The cell 35,15 is free floor in the middle of the hall, far from the door, so that nothing but
  // the planted thing disturbs it. A block at 34,14 is two cells wide and high: it covers 35,15,
  // and what is put in row 13 stands on top of it.
  const struct {
    const char *what, *things, *oddity;  // a report begins with the room and the thing, and ends with the oddity
  } cases[] = {
      {"a slime above water", "water [30,16..40,16]\ncheeseslime 35,15", "drowns"},
      {"a spawner above water", "water [30,16..40,16]\nbaddiespawner 35,14 content=obj_cheeseslime", "drowns"},
      {"a slime above water, on a block that is gone on a lap",
       "water [30,16..40,16]\ndestroyable3 34,14\ncheeseslime 35,13 escape=true", "drowns on the second lap"},
      {"a slime of the escape, in the ground", "cheeseslime 35,17 escape=true", "dies by itself in pizza time"},
      {"a slime where a pillar rises in pizza time",
       "minipillar 35,14..35,15\ncheeseslime 35,15", "dies by itself in pizza time"},
      {"an ambush in the ground", "supriseenemy 35,17", "an enemy dies as it comes out"},
      {"a slime below the room", "cheeseslime 35,20 escape=true", "falls out of the room in pizza time"},
      {"a slime beside the room", "cheeseslime 80,15", "is suddenly gone"},
      {"something that raises the combo", "braggart 35,15", "a combo begins by itself"},
      {"a slime in the air", "cheeseslime 35,8", "hangs in the air, and falls"},
      {"an enemy in a block", "destroyable3 34,14\nminijohn 35,15", "stands in a wall"},
      {"an enemy in a slope", "slope [34,15..37,15]\nminijohn 35,15", "stands in a wall"},
      {"a slime in a block, where it turns round and round", "destroyable3 34,14\ncheeseslime 35,15", "trembles"},
      {"two enemies at one place", "spitcheese 35,15\nspitcheese 35,15", "stands in another enemy"},
      {"an enemy that strikes at the door", "ninja 7,15 left", "a player who comes in by A is hurt at once"},
      {"a slime that walks over a button",
       "baddiebutton_perma 30,15\nbaddiegate 50,15\ncheeseslime 33,15 left", "is pressed by itself"},
      {"a priest in the air", "priest 35,10", "stands on nothing"},
      {"a topping in the ground", "collect 35,17", "lies in a wall"},
      {"a topping where a pillar rises in pizza time",
       "escapecollect 35,15\nminipillar 35,15", "lies in a wall in pizza time"},
      {"two toppings at one place", "collect 35,15\ncollect 35,15", "lies on another one"},
      {"a box behind the score", "pizzaboxunopen 3,3", "lies behind the screen's corner"},
  };
  for (const auto& one : cases) {
    const Faults faults = watch_room(hall_with(one.things));
    // One mistake may have several results, so other faults are allowed beside the expected one,
    // and the message prints them all if it is absent.
    const auto reports_it = [&](const std::string& fault) { return fault.ends_with(one.oddity); };
    EXPECT_TRUE(std::ranges::any_of(faults, reports_it)) << one.what << ": " << testing::PrintToString(faults);
  }
}

TEST(Watcher, KnowsTheRoomsOfPlay) {
  const std::vector<Room> rooms = rooms_of_play();
  // The count is compared with true or false, that is 1 or 0, so a room that is listed twice fails
  // too.
  for (const auto& [room, is_of_play] : {std::pair{"entrance_1", true}, {"tower_1", true}, {"knight", false},
                                         {"rm_blank", false}, {"boss_mrstick", false}})
    EXPECT_EQ(std::ranges::count(rooms, room_named(room)), is_of_play) << room;
}

TEST(Watcher, FindsNothingOddInASoundRoom) {
  // These are kinds that the cases above put in wrong places, here on free floor and apart from
  // each other.
  EXPECT_EQ(watch_room(hall_with("cheeseslime 35,15\ncollect 30,15\npriest 50,15")), Faults{});
}

// Kills with the blast of a bomb, without any player near.
struct obj_blaster : Instance {
  KIND(obj_blaster, Instance)
  enum Alarms { explodes };
  // The delay of 60 steps lets the slime live at first, so that it dies while the watcher looks
  // on.
  void create() override { alarms[explodes] = 60; }
  void alarm(int) override { make<obj_canonexplosion>(x, y); }
};
DEFINE_KIND(obj_blaster)

TEST(Watcher, AllowsAnEnemyToDieByABlast) {
  // Both share a cell, so the blast is sure to hit, and the door is eight cells away.
  EXPECT_EQ(watch_room(hall_with("blaster 12,15\ncheeseslime 12,15")), Faults{});
}

// Starts a loop and drops the instance that it gets, so nothing here can stop the sound again.
struct obj_hummer : Instance {
  KIND(obj_hummer, Instance)
  void create() override { sound_event_instance_play(sound_event_create_instance("event:/sfx/kingghost/loop")); }
};
DEFINE_KIND(obj_hummer)

TEST(Watcher, ReportsASoundThatNeverEnds) {
  audio::set_folder(files::data("sounds"));
  const Faults faults = watch_room(hall_with("hummer 20,15"));
  // The folder is a setting of the whole program, so it is reset before the next test runs.
  audio::set_folder({});
  // The report names the event without its "event:/", and it must be the only one.
  EXPECT_EQ(faults, Faults{"hall: sfx/kingghost/loop never ends"});
}

TEST(Watcher, ReportsASignHiddenByTheGround) {
  expect_in_real_pictures([] {
    // The first sign stands in row 15, in the open, and must not be reported.
    const std::string signs = "spr_waysign_exitleft 20,15\nspr_waysign_exitup 40,17";  // the second is in the ground
    // The text begins with a line break because hall_with has just ended the door's line: this
    // gives the blank line before the new heading.
    const Faults faults = find_covered_signs({hall_with("\nPizza time: depth=140\n" + signs)});
    const bool finds_the_second = faults.size() == 1 && faults[0].find("exitup") != std::string::npos;
    return finds_the_second ? "" : "it reports " + testing::PrintToString(faults);
  });
}

}  // namespace
