// The title screen of an earlier edition: the notice, the doors of the saves, the menu and the manual.

#include "attic/menus/title.h"

#include "attic/menus/demo_tasks.h"
#include "attic/menus/manual.h"
#include "frame/savesystem.h"
#include "level/objects/blows/blasts.h"
#include "menus/options/options.h"
#include "presentation/hud/television.h"
#include "sprites.h"
#include "tests/attic/menu_keys.h"
#include "tests/frame/slot.h"

TEST(OlderTitle, ANoticeLeadsToTheLevelSelect) {
  Stage notice(room_named("rm_tamberlydisclaimer"));
  run_until(notice, [] { return current_room() == "rm_levelselect"; });
}

// Three saves, each behind its door. Each holds the number of its slot as a mark.
struct FileDoors : testing::Test {
  Stage s{room_named("older_title")};
  // Loading makes a slot the current one, the mark changes the loaded text, and the save writes it
  // out. Each wait lets the disk finish before the next step, or a mark could end up in the wrong
  // slot. Slot 3 is left loaded.
  FileDoors() {
    for (int slot : {1, 2, 3}) {
      savesystem().load(slot);
      wait_for_disk(s);
      savesystem().ini_str.set("Game", "mark", slot);
      gamesave_async_save();
      wait_for_disk(s);
    }
  }
  void stand_at_door_of(int slot) {
    // Adds half the sprite's width to the door's x, so that the player stands at its middle and
    // not at its edge.
    for (const auto& door : all<obj_filedoor>())
      if (door.file == slot) s.player().x = door.x + door.sprite->width / 2;
  }
  // Asks for each slot by its number, whichever is loaded, so a loss in any of the three is
  // noticed.
  static void expect_three_saves() {
    for (int slot : {1, 2, 3}) EXPECT_EQ(savesystem().text_of_slot(slot).whole("Game", "mark"), slot);
  }
};

TEST_F(FileDoors, AreNamedWhileThePlayerStandsInFront) {
  stand_at_door_of(2);
  EXPECT_EQ(s.run(1).find<obj_tv>().message, "FILE 2");
  s.player().state = states::bombdelete;
  EXPECT_EQ(s.run(1).find<obj_tv>().message, "DELETE FILE 2");
}

TEST_F(FileDoors, LetNoBombDeleteASave) {
  stand_at_door_of(2);
  s.player().state = states::bombdelete;
  s.hold(Key::up);
  // Waiting for the explosion makes sure that the bomb has really gone off; the 60 frames after it
  // leave time for a late deletion.
  run_until(s, exists<obj_bombexplosion>);
  s.run(60);
  expect_three_saves();
}

TEST_F(FileDoors, LeadIntoTheirSaves) {
  stand_at_door_of(2);
  s.run(10).play("up@characterselect");
  wait_for_disk(s);
  EXPECT_EQ(savesystem().slot, 2);
  // The number alone could change without a load. The mark shows that the text of slot 2 has
  // replaced that of slot 3.
  EXPECT_EQ(savesystem().ini_str.whole("Game", "mark"), 2);
  expect_three_saves();
}

TEST(OlderTitle, TheMenuOpensTheOptions) {
  Stage s(room_named("older_menu"));
  press(s, Key::right);  // from "start"
  press(s, Key::jump);
  EXPECT_TRUE(exists<obj_option>());
}

// The menu of somebody who has chosen keys and done a task
struct Eraser : testing::Test {
  Stage s{room_named("older_menu")};
  // A reference to the options of the save system, not a copy, so what the tests set or erase is
  // what the menu sees.
  Ini& options = savesystem().ini_str_options;
  Eraser() {
    options.set("Palettes", "funny", true);
    // The task is noted both in the options and in `demo_tasks`, so that each can be seen to be
    // forgotten. The palette above stands for what must stay.
    options.set("KOVA2019", "srank", "1");
    options.set("ControlsKeys", "jump", 'Q');
    demo_tasks.KOVAsrank = true;
  }
  // The options outlive the test, and after a "NO" the task and the key are still in them, so they
  // are taken back here.
  ~Eraser() override {
    forget_demo_tasks(options);
    options.erase("ControlsKeys");
  }
  void choose_eraser() {
    for (int i = 0; i < 2; ++i) press(s, Key::right);  // past "start" and "options"
    press(s, Key::jump);
    // A fatal assertion leaves only this helper, and the test that called it goes on.
    ASSERT_TRUE(exists<obj_erasegame>());
  }
};

TEST_F(Eraser, ErasesNothingAfterANo) {
  choose_eraser();
  press(s, Key::jump);  // "NO"
  EXPECT_TRUE(demo_tasks.KOVAsrank);
  EXPECT_TRUE(options.flag("KOVA2019", "srank"));
  EXPECT_EQ(options.whole("ControlsKeys", "jump"), 'Q');
  EXPECT_FALSE(s.find<obj_mainmenuselect>().selected);
  // The assertion inside the helper is the check here: the eraser has to open a second time.
  choose_eraser();  // the menu can be used again
}

TEST_F(Eraser, ForgetsKeysAndTasksAndNothingElseAfterAYes) {
  choose_eraser();
  press(s, Key::right);  // "YES"
  press(s, Key::jump);
  EXPECT_FALSE(demo_tasks.KOVAsrank);
  EXPECT_FALSE(options.flag("KOVA2019", "srank"));
  // A key that is no longer there reads as 0.
  EXPECT_EQ(options.whole("ControlsKeys", "jump"), 0);
  EXPECT_TRUE(options.flag("Palettes", "funny"));
}

TEST(OlderTitle, TheSleighTakesTheChefAlong) {
  Stage s(room_named("older_sleigh"));
  s.run(100);
  EXPECT_FALSE(s.find<obj_file1>().visible);
  EXPECT_EQ(s.find<obj_santasleight>().sprite, spr_santasleightpep) << "the chef should sit in the sleigh";
}

TEST(OlderTitle, TheManualIsReadFromCoverToCover) {
  Stage s(room_named("older_manual"));
  const auto& manual = s.find<obj_manual>();
  const int pages = spr_manual->frames, last = pages - 1;  // counted from 0
  // From page 0 the last page is `pages - 1` presses away, so two presses are left over and must
  // not turn past the end. With 10 pages, 11 presses stop at page 9.
  for (int i = 0; i < pages + 1; ++i) press(s, Key::right);
  EXPECT_EQ(manual.page, last);
  press(s, Key::left);
  EXPECT_EQ(manual.page, last - 1);
  // This closes the manual, so the reference `manual` must not be used after it.
  press(s, Key::slap);
  EXPECT_FALSE(exists<obj_manual>());
}
