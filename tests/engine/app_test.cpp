/*
 * Checks that the main loop outlives `end_game` until the last save is done, and how switches are
 * matched. Both tests change settings of the whole program and reset them at the end.
 */
#include "engine/app.h"

#include <gtest/gtest.h>

#include "engine/room.h"
#include "engine/world.h"

namespace {
// Needs three frames to save something.
struct obj_slowsaver : Instance {
  KIND(obj_slowsaver, Instance)
  int frames_left = 3;
  void step() override { --frames_left; }
};
DEFINE_KIND(obj_slowsaver)
}  // namespace

TEST(App, TheGameEndsOnlyWhenEverythingIsSaved) {
  const auto& saver = make<obj_slowsaver>();
  app::set_last_save([&] { return saver.frames_left <= 0; });
  end_game();
  app::run();
  // Exactly 0 after 3, 2, 1: one frame too many would give -1.
  EXPECT_EQ(saver.frames_left, 0);
  // The callback refers to the saver, so it has to go before the world is emptied.
  app::set_last_save({});
  empty_world();
}

TEST(App, ASwitchMayHaveDashesAndCapitals) {
  for (const char* word : {"-debug", "--DEBUG", "debug"}) {
    app::set_parameters({"rooms", word});
    EXPECT_TRUE(app::has_switch("debug")) << word;
  }
  // A switch must match as a whole word, and a third dash is not stripped.
  app::set_parameters({"-debugger", "---debug"});
  EXPECT_FALSE(app::has_switch("debug"));
  app::set_parameters({});
}
