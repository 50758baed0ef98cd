/*
 * Shows tips at the bottom of the screen and checks how they fade, where they stand, how they
 * break into lines and when they give way to others. Position and size are measured from pictures
 * of the screen, by comparing one with the tip and one without it.
 */
#include "presentation/hud/tips.h"

#include "frame/marks.h"
#include "global.h"
#include "input/bindings.h"
#include "tests/stage.h"

namespace {

struct Tips : testing::Test {
  static constexpr int fades_in = 20, leaves_after = 220, fades_out = 100;  // frames
  Stage stage{{"P...", "####"}};
  // Must come after the stage, because members are initialised in order and the tip needs a
  // running game. The function returns a pointer, which is null if a tip with a save key was shown
  // before; this one has no key.
  obj_transfotip& tip = *create_transformation_tip("Two lines\n[J] in one tip");

  struct Rows { int top = draw::height(), bottom = 0; };
  // The rows of the picture that the tip covers. Their bottom is 0 if the tip is not seen.
  Rows covered_rows() {
    // Nothing runs between the two pictures, so they differ only where the tip is. The bottom is
    // the row after the last one that differs.
    const draw::Pixels with = stage.picture();
    tip.visible = false;
    const draw::Pixels without = stage.picture();
    tip.visible = true;
    Rows covered;
    for (int y = 0; y < draw::height(); ++y)
      for (int x = 0; x < draw::width(); ++x)
        if (with.at(x, y) != without.at(x, y)) covered = {std::min(covered.top, y), y + 1};
    return covered;
  }
};

TEST_F(Tips, ATipFadesInStaysAndFadesOut) {
  constexpr int rounding = 2;  // frames
  stage.run(fades_in);
  EXPECT_EQ(tip.fade, 1);
  // Now at frame 219, the last before the tip begins to leave. Fifty frames later half of it is
  // gone, and by frame 321 the object too.
  stage.run(leaves_after - fades_in - 1);
  EXPECT_EQ(tip.fade, 1);
  stage.run(fades_out / 2);
  EXPECT_NEAR(tip.fade, 0.5, 0.02);
  stage.run(fades_out / 2 + rounding);
  EXPECT_FALSE(exists<obj_transfotip>());
}

TEST_F(Tips, ATipStandsAtTheBottomAndAboveTheBarOfTheEscape) {
  constexpr int below_tip = 50, height_of_two_lines = 70, escape_bar = 60, margin_of_letters = 8;  // pixels
  stage.run(fades_in);
  const Rows calm = covered_rows();
  EXPECT_NEAR(calm.bottom, draw::height() - below_tip, margin_of_letters);
  EXPECT_GT(calm.top, draw::height() - below_tip - height_of_two_lines);
  global.panic = true;
  // No frame is run after the change of panic, so the tip must find its height while it is drawn.
  EXPECT_EQ(covered_rows().bottom, calm.bottom - escape_bar);
  make<SecretRoom>();
  EXPECT_EQ(covered_rows().bottom, calm.bottom) << "a secret has no escape bar";
}

TEST_F(Tips, LongNamesOfKeysBreakATipIntoLines) {
  tip.text = "[J] a [J] a [J] a [J] a [J] a [J] a [J] a [J] a [J] a [J]";
  stage.run(fades_in);
  const Rows one_line = covered_rows();
  qfn_input_get(bind::player_jump).actions = {{.value = key::print}};
  const Rows lines = covered_rows();
  constexpr int height_of_a_line = 8;  // pixels at least
  // The text is the same, only the name of the key is longer. The tip grows upwards, so more lines
  // show as a higher top.
  EXPECT_LT(lines.top, one_line.top - height_of_a_line);
}

TEST_F(Tips, ATipIsHiddenWithTheHud) {
  stage.run(fades_in);
  EXPECT_GT(covered_rows().bottom, 0);
  global.option_hud = false;
  EXPECT_EQ(covered_rows().bottom, 0);
}

TEST_F(Tips, ATipWithASaveKeyIsShownOncePerSave) {
  EXPECT_TRUE(create_transformation_tip("[J]", "knight"));
  EXPECT_FALSE(create_transformation_tip("[J]", "knight"));
}

TEST_F(Tips, ANewTipReplacesTheOneBefore) {
  EXPECT_TRUE(create_transformation_tip("another"));
  EXPECT_FALSE(tip.alive());
  EXPECT_EQ(count<obj_transfotip>(), 1);
  // The old tip is frozen when the new one is made. Once it is thawed, the two must not stand side
  // by side.
  Frozen by_a_pause = freeze_all_but({});
  create_transformation_tip("of the options");
  thaw(by_a_pause);
  EXPECT_EQ(count<obj_transfotip>(), 1) << "after a pause";
}

}  // namespace
