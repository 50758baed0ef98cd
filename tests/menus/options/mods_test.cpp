#include "menus/options/mods.h"

#include "frame/savesystem.h"
#include "global.h"
#include "tests/stage.h"

TEST(Mods, AreReadBackFromTheirFile) {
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

TEST(Mods, AnOlderFileSwitchesTheElevatorsOnUntilThePlayerSwitchesThemOff) {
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

TEST(Mods, AreSavedOnceTheDiskAcceptsThemEvenAfterARestart) {
  Stage s({"P..", "###"});
  const auto run = [&s](int frames) { for (int i = 0; i < frames; ++i) files::finish(), s.run(1); };
  const files::Path file = files::save_folder() / "mods.ini", in_the_way = file.native() + ".new";
  std::filesystem::create_directories(in_the_way);
  savesystem();
  global.kestrune = 1;
  savemods();
  run(2);
  EXPECT_TRUE(savesystem().refused()) << "the save icon should stay on the screen";

  remove(savesystem());
  static_cast<Mods&>(global) = {};
  savesystem();
  make<obj_mods>();
  EXPECT_EQ(global.kestrune, 1);

  std::filesystem::remove(in_the_way);
  run(62);
  EXPECT_FALSE(savesystem().refused());
  EXPECT_TRUE(Ini(files::read(file).text).flag("CONFIG", "kestrune"));
}
