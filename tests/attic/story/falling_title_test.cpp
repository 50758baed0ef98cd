/*
 * Drops the title twice, once alone to see its bounce and once inside its cutscene, where the
 * player stays an actor until a device is chosen.
 */
#include "attic/story/falling_title.h"

#include "input/devices.h"
#include "tests/stage.h"

TEST(FallingTitle, BouncesOnce) {
  Stage s({"P.", "##"});
  constexpr double floor = 112;
  // The title starts at y 100 and y grows downwards. If it has been grounded by frame 10 and yet
  // is above 112, it must have bounced.
  auto& title = make<obj_title>(480, floor - 12);
  title.collide = true;  // begins to fall
  s.run(10);
  EXPECT_TRUE(title.grounded);
  EXPECT_LT(title.y, floor);
  s.run(60);
  EXPECT_EQ(title.y, floor);
}

TEST(FallingTitle, ItsSceneHoldsThePlayerUntilItHasLandedAndADeviceIsChosen) {
  Stage s({"P.", "##"});
  auto& title = make<obj_title>(480, -100);
  auto& devices = make<obj_inputAssigner>();
  // Both flags start off, so the scene itself has to ask for the press and wait for it.
  devices.device_selected[0] = false;
  devices.press_start = false;
  const Ref<obj_cutscene_handler> scene =
      do_dialog_cutscene({cutscene_title_start(), cutscene_title_middle(), cutscene_title_end()});

  s.run(10);  // the title is falling
  EXPECT_EQ(s.player().state, states::actor);
  EXPECT_GT(title.y, -100);
  EXPECT_FALSE(devices.press_start);

  s.run(60);  // it has landed, and a press is awaited
  EXPECT_TRUE(scene);
  EXPECT_EQ(s.player().state, states::actor);
  EXPECT_TRUE(title.grounded);
  EXPECT_TRUE(devices.press_start);

  s.tap(Key::jump).run(5);  // chooses the device
  EXPECT_FALSE(scene);
  EXPECT_NE(s.player().state, states::actor);
}
