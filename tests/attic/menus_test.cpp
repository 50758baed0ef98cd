// The menus of earlier editions, entry by entry.

#include "attic/menus/audioconfig.h"
#include "attic/menus/demo_tasks.h"
#include "attic/menus/keyconfig.h"
#include "attic/menus/pause.h"
#include "attic/menus/title.h"
#include "frame/savesystem.h"
#include "global.h"
#include "input/bindings.h"
#include "menus/options/keyconfig.h"
#include "menus/options/options.h"
#include "menus/pause.h"
#include "presentation/hud/television.h"
#include "sprites.h"
#include "tests/bosses/slot.h"
#include "tests/menus/sitting.h"

static void press(Stage& s, Key key) { s.tap(key).run(12); }

TEST(OlderMenus, ThePauseStopsTheWorldBehindABlackPage) {
  Stage s(room_named("older_pause"));
  make<obj_pause>();
  s.run(10);
  const double x = s.player().x;
  auto& menu = s.find<obj_pauseOLD>();
  press(s, Key::start);
  s.run(30);
  ASSERT_TRUE(menu.pause);
  EXPECT_FALSE(global.pause) << "the pause menu of today stays shut";
  s.hold(Key::right).run(30);
  s.release();
  for (int i = 0; i < 5; ++i) press(s, Key::down);
  EXPECT_EQ(menu.selected, obj_pauseOLD::leave);
  for (int i = 0; i < 5; ++i) press(s, Key::up);
  EXPECT_EQ(menu.selected, obj_pauseOLD::resume);
  press(s, Key::jump);
  s.run(30);
  EXPECT_FALSE(menu.pause);
  EXPECT_EQ(s.player().x, x);
  s.hold(Key::right).run(30);
  EXPECT_GT(s.player().x, x);
}

TEST(OlderMenus, AKeyIsChosenAnewAndSaved) {
  Stage s({"P..", "###"});
  auto& menu = make<obj_keyconfigOLD>();
  for (int i = 0; i < 5; ++i) press(s, Key::down);  // to the row of the jump key
  press(s, Key::jump);
  ASSERT_TRUE(menu.selecting);
  s.person.down['Q'] = true;
  s.run(1).release().run(1);
  for (int i = 0; i < 5; ++i) press(s, Key::up);  // to the way back
  press(s, Key::jump);
  EXPECT_FALSE(exists<obj_keyconfigOLD>());
  EXPECT_EQ(savesystem().ini_str_options.whole("ControlsKeys", "jump"), 'Q');
  EXPECT_EQ(global.key_jump, 'Q');
}

TEST(OlderMenus, ThePauseRestartsAndLeaves) {
  const struct {
    int entry;
    const char *room, *level, *ends_in;
  } cases[] = {
      {.entry = obj_pauseOLD::restart, .room = "older_pause", .level = "", .ends_in = "older_pause"},
      {.entry = obj_pauseOLD::restart, .room = "older_pause", .level = "entrance_1", .ends_in = "entrance_1"},
      {.entry = obj_pauseOLD::leave, .room = "older_pause", .level = "entrance_1", .ends_in = "tower_entrancehall"},
      {.entry = obj_pauseOLD::leave, .room = "tower_1", .level = "", .ends_in = "Mainmenu"}};
  for (const auto& [entry, room, level, ends_in] : cases) {
    SCOPED_TRACE(ends_in);
    Stage s(room_named(room));
    if (!exists<obj_pauseOLD>()) make<obj_pauseOLD>(0, 0);
    s.run(10);
    const Id broken_block = s.player().id();  // any identity will do
    global.saveroom.add(broken_block);
    if (*level) global.leveltorestart = room_named(level);
    press(s, Key::start);
    s.run(30);
    press(s, Key::down);
    press(s, Key::jump);
    ASSERT_TRUE(exists<obj_option>());
    press(s, Key::slap);
    ASSERT_FALSE(exists<obj_option>());
    for (int i = obj_pauseOLD::options; i < entry; ++i) press(s, Key::down);
    press(s, Key::jump);
    wait_for_disk(s);
    EXPECT_FALSE(global.saveroom.holds(broken_block)) << "a broken block is whole again";
    s.run(200);
    EXPECT_EQ(current_room(), ends_in);
    EXPECT_EQ(global.levelattempts, 0);
  }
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

TEST(OlderMenus, ABombDeletesNoSaveBehindAFileDoor) {
  Stage s(room_named("older_title"));
  save_three_slots(s);
  stand_in_front_of(s.player(), *nth<obj_filedoor>(1));
  s.player().state = states::bombdelete;
  s.hold(Key::up).run(60);
  expect_three_slots();
}

TEST(OlderMenus, AFileDoorPlaysItsSave) {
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

TEST(OlderMenus, ErasingForgetsKeysAndTasksAndNothingElse) {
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

TEST(OlderMenus, TheSleighTakesTheChefOfTheFirstSlotAlong) {
  Stage s(room_named("older_sleigh"));
  s.run(100);
  EXPECT_FALSE(s.find<obj_file1>().visible);
  EXPECT_EQ(s.find<obj_santasleight>().sprite, spr_santasleightpep) << "he sits in the sleigh";
}

TEST(OlderMenus, TheLevelSelectStartsInAnyOfItsLevels) {
  const char* rooms[] = {"desert_1", "floor2_room0", "floor3_room0", "floor4_room0", "floor5_room1", "golf_room1"};
  for (int level = 0; level < static_cast<int>(std::size(rooms)); ++level) {
    SCOPED_TRACE(rooms[level]);
    Stage s(room_named("rm_levelselect"));
    s.run(5);
    press(s, Key::jump);
    for (int i = 0; i < level; ++i) press(s, Key::down);
    press(s, Key::jump);
    s.run(90);
    const bool is_built = room_has_file(room_named(rooms[level]));
    EXPECT_EQ(current_room(), is_built ? rooms[level] : "rm_levelselect");
    if (is_built) {
      EXPECT_EQ(s.player().state, states::normal);
    }
  }
}

TEST(OlderMenus, ANoticeLeadsToTheLevelSelect) {
  Stage notice(room_named("rm_tamberlydisclaimer"));
  notice.run(500);
  EXPECT_EQ(current_room(), "rm_levelselect");
}

TEST(OlderMenus, TheManualIsReadFromCoverToCover) {
  Stage s(room_named("older_manual"));
  const auto& manual = s.find<obj_manual>();
  for (int i = 0; i < 14; ++i) press(s, Key::right);
  EXPECT_EQ(manual.i, 12);
  press(s, Key::left);
  EXPECT_EQ(manual.i, 11);
  press(s, Key::slap);
  EXPECT_FALSE(exists<obj_manual>());
}

struct OlderSounds : Sitting {};

TEST_F(OlderSounds, ThePageCountsSlowlyAndStoresOnSelect) {
  begin_in("tower_1");
  make<obj_audioconfig>();
  play("right*12 none*6 down none left*60 none");
  EXPECT_DOUBLE_EQ(global.option_music_volume, 0.85) << "a volume is in force only once it is confirmed";
  press("up up enter");
  EXPECT_FALSE(exists<obj_audioconfig>());
  const Ini& stored = savesystem().ini_str_options;
  EXPECT_DOUBLE_EQ(stored.number("Option", "music_volume"), 0.75) << "a step of 1 % every 6 frames";
  EXPECT_DOUBLE_EQ(stored.number("Option", "master_volume"), 1);
}

TEST(DemoTasks, BadgesComeOneAfterTheOtherAndSignsWaitForTheNextVisit) {
  Stage s(room_named("older_tasks"));
  auto& marker = s.find<obj_KOVA2019achievementmarker>();
  demo_tasks.KOVAtoppin = demo_tasks.KOVAshotgunskorv = true;
  s.player().x = s.find<obj_cowboytask>().x;
  s.run(40);
  EXPECT_EQ(marker.sprite, bg_KOVAskorvshotgun);
  EXPECT_EQ(marker.picy, marker.shown_y);
  EXPECT_EQ(s.find<obj_cowboytask>().frame, 0);
  EXPECT_EQ(s.find<obj_tv>().message, "BUY ALL THE SHOTGUN IN SKORV CHALLENGE");
  s.run(250);
  EXPECT_EQ(marker.sprite, bg_KOVAtoppin);
  EXPECT_EQ(marker.picy, marker.shown_y);
  s.run(250);
  EXPECT_EQ(marker.picy, marker.hidden_y);
  go_to_room(current_room());
  EXPECT_EQ(s.run(3).find<obj_cowboytask>().frame, 1);
}
