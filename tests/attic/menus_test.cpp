// Menus of earlier editions for keys, sounds and levels.

#include "attic/menus/audioconfig.h"
#include "attic/menus/keyconfig.h"
#include "frame/savesystem.h"
#include "global.h"
#include "tests/attic/menu_keys.h"
#include "tests/menus/sitting.h"

TEST(OlderMenus, AKeyIsChosenAnewAndSaved) {
  Stage s({"P..", "###"});
  auto& menu = make<obj_keyconfigOLD>();
  constexpr int jump_key = 4;  // row
  go_to_row(s, menu.key_select, jump_key);
  press(s, Key::jump);
  ASSERT_TRUE(menu.selecting);
  // Q is held down as a raw key of the keyboard, while `Key` names an action such as jump, whose
  // key is being chosen here.
  s.person.down['Q'] = true;
  // One frame with the key down lets the menu take it, and one after the release lets it see the
  // key up again.
  s.run(1).release().run(1);
  go_to_row(s, menu.key_select, obj_keyconfigOLD::back);
  press(s, Key::jump);
  EXPECT_FALSE(exists<obj_keyconfigOLD>());
  // The choice must reach both the stored options and the keys of the running game.
  EXPECT_EQ(savesystem().ini_str_options.whole("ControlsKeys", "jump"), 'Q');
  EXPECT_EQ(global.key_jump, 'Q');
}

TEST(OlderMenus, TheLevelSelectStartsInAnyOfItsLevels) {
  // The list is in the order of the menu, so a room's place gives the presses needed:
  // "floor3_room0" is third and takes two.
  for (int entries_above = 0; const char* room :
       {"desert_1", "floor2_room0", "floor3_room0", "floor4_room0", "floor5_room1", "golf_room1"}) {
    SCOPED_TRACE(room);
    Stage s(room_named("rm_levelselect"));
    s.run(5);
    press(s, Key::jump);  // opens the list of levels
    for (int i = 0; i < entries_above; ++i) press(s, Key::down);
    press(s, Key::jump);
    s.run(90);
    EXPECT_EQ(current_room(), room);
    EXPECT_EQ(s.player().state, states::normal);
    ++entries_above;
  }
}

struct OlderSounds : Sitting {};

TEST_F(OlderSounds, AVolumeTurnsSlowlyAndCountsOnceItIsConfirmed) {
  begin_in("tower_1");
  make<obj_audioconfig>();
  play("right*12 none*6 "          // the main volume is full already
       "down none left*60 none");  // turns the music down
  // Holding left for 60 frames makes 60 / 6 = 10 steps of 1 %, from 0.85 to 0.75.
  constexpr double usual = 0.85, ten_steps = 0.1;
  EXPECT_DOUBLE_EQ(global.option_music_volume, usual) << "a volume is in force only once it is confirmed";
  press("up up enter");
  EXPECT_FALSE(exists<obj_audioconfig>());
  const Ini& stored = savesystem().ini_str_options;
  EXPECT_DOUBLE_EQ(stored.number("Option", "music_volume"), usual - ten_steps) << "a step of 1 % every 6 frames";
  // Holding right on a full volume must not have raised it above 1.
  EXPECT_DOUBLE_EQ(stored.number("Option", "master_volume"), 1);
}
