// The title screen of an earlier edition: the notice, the doors of the saves, the menu and the manual.

#include "attic/menus/title.h"

#include "attic/menus/demo_tasks.h"
#include "frame/savesystem.h"
#include "global.h"
#include "menus/options/options.h"
#include "sprites.h"
#include "tests/attic/menu_keys.h"
#include "tests/bosses/slot.h"

TEST(OlderTitle, ANoticeLeadsToTheLevelSelect) {
  Stage notice(room_named("rm_tamberlydisclaimer"));
  notice.run(500);
  EXPECT_EQ(current_room(), "rm_levelselect");
}

static void stand_in_front_of(obj_player& player, const obj_filedoor& door) { player.x = door.x + 50; }

static void save_three_slots(Stage& s) {
  for (int slot : {1, 2, 3}) {
    savesystem().load(slot);
    wait_for_disk(s);
    savesystem().ini_str.set("Game", "mark", slot);
    gamesave_async_save();
    wait_for_disk(s);
  }
}

static void expect_three_slots() {
  for (int slot : {1, 2, 3}) EXPECT_EQ(savesystem().text_of_slot(slot).whole("Game", "mark"), slot);
}

TEST(OlderTitle, ABombDeletesNoSaveBehindAFileDoor) {
  Stage s(room_named("older_title"));
  save_three_slots(s);
  stand_in_front_of(s.player(), *nth<obj_filedoor>(1));
  s.player().state = states::bombdelete;
  s.hold(Key::up).run(60);
  expect_three_slots();
}

TEST(OlderTitle, AFileDoorPlaysItsSave) {
  Stage s(room_named("older_title"));
  save_three_slots(s);
  stand_in_front_of(s.player(), *nth<obj_filedoor>(1));
  s.run(10);
  s.play("up@characterselect");
  wait_for_disk(s);
  EXPECT_EQ(savesystem().slot, 2);
  EXPECT_EQ(savesystem().ini_str.whole("Game", "mark"), 2);
  expect_three_slots();
}

TEST(OlderTitle, ErasingForgetsKeysAndTasksAndNothingElse) {
  Stage s(room_named("older_menu"));
  Ini& options = savesystem().ini_str_options;
  options.set("Palettes", "funny", true);
  options.set("KOVA2019", "srank", "1");
  demo_tasks.KOVAsrank = true;
  auto& menu = s.find<obj_mainmenuselect>();
  press(s, Key::right);  // from the game to the options
  press(s, Key::jump);
  ASSERT_TRUE(exists<obj_option>());
  destroy_all<obj_option>();
  menu.selected = false;
  press(s, Key::right);  // to the eraser
  press(s, Key::jump);
  ASSERT_TRUE(exists<obj_erasegame>());
  press(s, Key::jump);  // "NO"
  EXPECT_TRUE(demo_tasks.KOVAsrank);
  EXPECT_FALSE(menu.selected);
  press(s, Key::jump);   // the same question again
  press(s, Key::right);  // "YES"
  press(s, Key::jump);
  EXPECT_FALSE(demo_tasks.KOVAsrank);
  EXPECT_FALSE(options.flag("KOVA2019", "srank"));
  EXPECT_TRUE(options.flag("Palettes", "funny"));
}

TEST(OlderTitle, TheSleighTakesTheChefOfTheFirstSlotAlong) {
  Stage s(room_named("older_sleigh"));
  s.run(100);
  EXPECT_FALSE(s.find<obj_file1>().visible);
  EXPECT_EQ(s.find<obj_santasleight>().sprite, spr_santasleightpep) << "he sits in the sleigh";
}

TEST(OlderTitle, TheManualIsReadFromCoverToCover) {
  Stage s(room_named("older_manual"));
  const auto& manual = s.find<obj_manual>();
  const int pages = spr_manual->frames, last = pages - 1;  // counted from 0
  for (int i = 0; i < pages + 1; ++i) press(s, Key::right);
  EXPECT_EQ(manual.i, last);
  press(s, Key::left);
  EXPECT_EQ(manual.i, last - 1);
  press(s, Key::slap);
  EXPECT_FALSE(exists<obj_manual>());
}
