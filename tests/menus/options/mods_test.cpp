#include "menus/options/mods.h"

#include "engine/files.h"
#include "global.h"
#include "tests/stage.h"

TEST(Mods, LastAsLongAsTheirFile) {
  Stage s({"P..", "###"});
  make<obj_mods>();
  EXPECT_EQ(global.optimizedbg, 1);
  global.kestrune = global.toppingals = 1;
  savemods();

  static_cast<Mods&>(global) = {};
  make<obj_mods>();
  EXPECT_EQ(global.kestrune, 1);
  EXPECT_EQ(global.toppingals, 1);
  EXPECT_EQ(global.characterselect, 0);
  static_cast<Mods&>(global) = {};
}

TEST(Mods, AnOlderFileKeepsItsElevatorsUntilTheyAreSwitchedOff) {
  Stage s({"P..", "###"});
  files::write(files::save_folder() / "mods.ini", "[CONFIG]\ntovrask=\"1\"\n");
  make<obj_mods>();
  EXPECT_EQ(global.kestrune, 1);
  global.kestrune = 0;
  savemods();
  make<obj_mods>();
  EXPECT_EQ(global.kestrune, 0);
  static_cast<Mods&>(global) = {};
}
