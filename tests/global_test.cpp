#include "global.h"

#include <gtest/gtest.h>

TEST(Global, ANewGameKeepsOptionsAndLanguage) {
  global.option_music_volume = 0.25;
  global.lang = "fr";
  global.panic = true;
  global.saveroom.add(Id(7));
  global.papercutscene = true;

  global = {};

  EXPECT_FALSE(global.panic);
  EXPECT_TRUE(global.saveroom.empty());
  EXPECT_FALSE(global.papercutscene.known());
  EXPECT_EQ(global.option_music_volume, 0.25);
  EXPECT_EQ(global.lang, "fr");
  static_cast<Languages&>(global) = {};
}

TEST(Global, OptionsCanBeResetDuringAGame) {
  global.option_music_volume = 0.25;
  global.panic = true;

  static_cast<Options&>(global) = {};

  EXPECT_EQ(global.option_music_volume, 0.85);
  EXPECT_TRUE(global.panic);
  global = {};
}
