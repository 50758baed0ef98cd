#include "menus/level_select.h"

#include "menus/options/keyconfig.h"
#include "tests/menus/sitting.h"

struct LevelSelect : Sitting {};

TEST_F(LevelSelect, IsEnteredThroughTheRuinAndLeftThroughThePause) {
  begin_in("tower_ruinsecretlvlselect");
  wait_until([] { return current_room() == "rm_levelselect"; }, "up");
  play("none*30");
  press("down jump");
  ASSERT_TRUE(exists<obj_keyconfig>());
  destroy_all<obj_keyconfig>();
  press("start up jump");
  wait_until([] { return exists<obj_mainmenu>(); });
}
