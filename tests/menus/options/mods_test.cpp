/*
 * Checks that the switches in the Mods part of `global` survive in mods.ini. Saving puts them into
 * the file and making an obj_mods brings them back, so the tests clear or change the switches in
 * between. The last test also blocks the file to see that a refused change is tried again.
 */
#include "menus/options/mods.h"

#include "frame/savesystem.h"
#include "global.h"
#include "tests/stage.h"

struct ModsFile : testing::Test {
  Stage s{{"P..", "###"}};
  const files::Path file = files::save_folder() / "mods.ini";
  ~ModsFile() override { forget(); }

  // The cast picks only the Mods base of `global`, so the empty value resets the switches and
  // leaves the rest of the game's state alone.
  static void forget() { static_cast<Mods&>(global) = {}; }
  // Runs frames, each with all work of the disk done before it.
  void run(int frames) {
    for (int i = 0; i < frames; ++i) {
      files::finish();
      s.run(1);
    }
  }
};

TEST_F(ModsFile, KeepsEachModification) {
  make<obj_mods>();
  EXPECT_TRUE(global.optimizedbg) << "without a file, only this one should be on";
  global.kestrune = true;
  global.toppingals = true;
  savemods();

  forget();
  make<obj_mods>();
  EXPECT_TRUE(global.kestrune);
  EXPECT_TRUE(global.toppingals);
  EXPECT_FALSE(global.characterselect);
}

TEST_F(ModsFile, OfAnEarlierVersionSwitchesTheElevatorsOnUntilThePlayerSwitchesThemOff) {
  files::write(file, "[CONFIG]\ntovrask=\"1\"\n");
  make<obj_mods>();
  EXPECT_TRUE(global.kestrune);
  global.kestrune = false;
  savemods();
  make<obj_mods>();
  EXPECT_FALSE(global.kestrune);
}

TEST_F(ModsFile, IsWrittenOnceTheDiskAcceptsItEvenAfterARestart) {
  const files::Path in_the_way = file.native() + ".new";  // a folder where the new file is to be written first
  std::filesystem::create_directories(in_the_way);
  savesystem();
  global.kestrune = true;
  savemods();
  run(2);
  EXPECT_TRUE(savesystem().disk_refuses()) << "the save icon should stay on the screen";

  remove(savesystem());
  // With the save system removed and the switches cleared, kestrune can no longer come from the
  // memory of either.
  forget();
  savesystem();
  make<obj_mods>();
  EXPECT_TRUE(global.kestrune);

  std::filesystem::remove(in_the_way);
  constexpr int next_try = 62;  // frames
  run(next_try);
  EXPECT_FALSE(savesystem().disk_refuses());
  EXPECT_TRUE(Ini(files::read(file).text).flag("CONFIG", "kestrune"));
}
