/*
 * Checks what an assignment of {} to the shared global, or to one of its bases, resets and what it
 * spares.
 */
#include "global.h"

#include <gtest/gtest.h>

struct GlobalState : testing::Test {
  // As the first test shows, global = {} keeps the language, so that part needs an assignment of
  // its own.
  ~GlobalState() override {
    global = {};
    static_cast<Languages&>(global) = {};
  }
};

TEST_F(GlobalState, ANewGameForgetsAllButOptionsAndLanguage) {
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
}

TEST_F(GlobalState, OptionsCanBeResetByThemselves) {
  global.option_music_volume = 0.25;
  global.panic = true;

  // The cast picks the assignment of the base alone, so panic stays set.
  static_cast<Options&>(global) = {};

  EXPECT_EQ(global.option_music_volume, Options().option_music_volume);
  EXPECT_TRUE(global.panic);
}
