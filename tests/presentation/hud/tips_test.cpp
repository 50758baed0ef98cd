#include "presentation/hud/tips.h"

#include "frame/savesystem.h"
#include "global.h"
#include "level/cycle/finds/secrets.h"
#include "tests/stage.h"

namespace {

struct Tips : testing::Test {
  Stage stage{{"P...", "####"}};
  obj_transfotip& tip = *create_transformation_tip("Two lines\n[J] in one tip");

  // The rows of the picture that the tip covers; an empty box if it is not seen
  Box rows() {
    const draw::Pixels with = stage.picture();
    tip.visible = false;
    const draw::Pixels without = stage.picture();
    tip.visible = true;
    Box seen{0, draw::height(), 0, 0};
    for (int y = 0; y < draw::height(); ++y)
      for (int x = 0; x < draw::width(); ++x)
        if (with.at(x, y) != without.at(x, y)) {
          seen.top = std::min(seen.top, y);
          seen.bottom = y + 1;
        }
    return seen;
  }
};

TEST_F(Tips, ATipFadesInStaysForFourSecondsAndFadesOut) {
  constexpr int fades_in = 20, shown = 220, fades_out = 100;  // frames
  stage.run(fades_in);
  EXPECT_EQ(tip.fade, 1);
  stage.run(shown - fades_in - 1);
  EXPECT_EQ(tip.fade, 1);
  stage.run(fades_out / 2);
  EXPECT_NEAR(tip.fade, 0.5, 0.02);
  stage.run(fades_out / 2 + 2);
  EXPECT_FALSE(exists<obj_transfotip>());
}

TEST_F(Tips, ATipStandsAtTheBottomAndHigherDuringTheEscape) {
  stage.run(30);
  constexpr int below_tip = 50, height_of_two_lines = 70, escape_bar = 60;  // pixels
  const int foot = rows().bottom;
  EXPECT_NEAR(foot, draw::height() - below_tip, 8);
  EXPECT_GT(rows().top, draw::height() - below_tip - height_of_two_lines);
  global.panic = true;
  EXPECT_EQ(rows().bottom, foot - escape_bar);
  make<obj_ghostcollectibles>();  // marks a secret
  EXPECT_EQ(rows().bottom, foot) << "a secret has no escape bar";
  global.option_hud = false;
  EXPECT_EQ(rows().bottom, 0);
}

TEST_F(Tips, ATipWithASaveKeyIsShownOncePerSave) {
  savesystem();  // loads the save
  obj_transfotip* first_tip = create_transformation_tip("[J]", "knight");
  ASSERT_TRUE(first_tip);
  EXPECT_FALSE(create_transformation_tip("[J]", "knight"));
  EXPECT_TRUE(create_transformation_tip("another"));
  EXPECT_FALSE(first_tip->alive());
  EXPECT_EQ(count<obj_transfotip>(), 1);
}

}  // namespace
