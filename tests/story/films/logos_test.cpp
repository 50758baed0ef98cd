#include "story/films/logos.h"

#include "input/devices.h"
#include "story/cutscene.h"
#include "tests/stage.h"

namespace {

TEST(Logos, ALogoFadesOrIsSkipped) {
  constexpr int shown = 150, fades = 33;  // frames: two and a half seconds, and half a second
  Stage s({"P.", "##"});
  make<obj_logoprop>();
  s.run(shown - 1);
  EXPECT_EQ(s.find<obj_logoprop>().alpha, 1);
  s.run(1 + fades);
  EXPECT_FALSE(exists<obj_logoprop>());
  make<obj_logoprop>();
  s.tap(Key::jump).run(1);
  EXPECT_FALSE(exists<obj_logoprop>());
}

TEST(Logos, TheNameOfTheGameBouncesOnce) {
  Stage s({"P.", "##"});
  constexpr double floor = 112;
  auto& name = make<obj_title>(480, floor - 12);
  name.collide = true;  // begins to fall
  s.run(10);
  EXPECT_TRUE(name.grounded);
  EXPECT_LT(name.y, floor);
  s.run(60);
  EXPECT_EQ(name.y, floor);
}

TEST(Logos, TheirSceneHoldsThePlayerUntilTheTitleHasLandedAndADeviceIsChosen) {
  Stage s({"P.", "##"});
  auto& name = make<obj_title>(480, -100);
  auto& devices = make<obj_inputAssigner>();
  devices.device_selected[0] = false;
  devices.press_start = false;
  const Ref<obj_cutscene_handler> scene =
      do_dialog_cutscene({cutscene_title_start(), cutscene_title_middle(), cutscene_title_end()});

  s.run(10);  // the name is falling
  EXPECT_EQ(s.player().state, states::actor);
  EXPECT_GT(name.y, -100);
  EXPECT_FALSE(devices.press_start);

  s.run(60);  // it has landed, and a press is awaited
  EXPECT_TRUE(scene);
  EXPECT_EQ(s.player().state, states::actor);
  EXPECT_TRUE(name.grounded);
  EXPECT_TRUE(devices.press_start);

  s.tap(Key::jump).run(5);  // chooses the device
  EXPECT_FALSE(scene);
  EXPECT_NE(s.player().state, states::actor);
}

}  // namespace
