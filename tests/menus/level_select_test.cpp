/*
 * Enters the level select through its door in the tower, then checks that the second entry opens
 * the keys and that the pause leads to the title.
 */
#include "menus/level_select.h"

#include "menus/options/keyconfig.h"
#include "tests/menus/sitting.h"

struct LevelSelect : Sitting {
  LevelSelect() {
    begin_in("tower_ruinsecretlvlselect");  // at the door to the level select
    wait_until([] { return current_room() == "rm_levelselect"; }, "up");
    play("none*30");
  }
};

TEST_F(LevelSelect, ItsSecondEntryOpensTheKeys) {
  press("down jump");
  EXPECT_TRUE(exists<obj_keyconfig>());
}

TEST_F(LevelSelect, IsLeftThroughThePause) {
  leave_by_pause();
  wait_for_title();
}
