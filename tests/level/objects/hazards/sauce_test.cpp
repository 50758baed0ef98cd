/*
 * Checks that sauce burns the player and reports it once, that rising sauce builds up in separate
 * layers, and that a burning player keeps control under a low ceiling.
 */
#include "level/objects/hazards/sauce.h"

#include "global.h"
#include "level/objects/piece.h"
#include "tests/level/objects/hazards/messes_room.h"

namespace {

using Sauce = Messes;

TEST_F(Sauce, BouncingOnSauceIsReportedOnce) {
  put(middle(s.find<obj_boilingsauce>().box()).x, 400);  // above it
  EXPECT_EQ(count_reports(Notice::burnt_by_sauce, "none*300"), 1);
  EXPECT_EQ(player.state, states::fireass);
}

TEST_F(Sauce, RisingSauceLeavesOneLayerAtEachHeight) {
  s.run(100);
  EXPECT_EQ(count<obj_boilingsauce>(), 2) << "before pizza time it should not rise";
  global.panic = true;
  global.fill = 100000;  // time enough
  s.run(1400);  // until the sauce is at the top
  const double in_the_pit = middle(s.find<obj_risingboilingsauce>().box()).x;
  // Looks at 148 heights from 10 to 598, so a gap between two layers of 4 pixels or more would be
  // found.
  for (int y = 10; y < 600; y += 4) ASSERT_TRUE(first_at<obj_boilingsauce>(in_the_pit, y)) << y;
  const int layers = count<obj_boilingsauce>();
  // At the top the sauce has to stop adding layers, so the count must stay the same.
  s.run(100);
  EXPECT_EQ(count<obj_boilingsauce>(), layers);
  EXPECT_LT(layers, 40) << "the layers should lie some 20 pixels apart";
}

TEST(SauceOnAStage, ABurningPlayerCanSteerOutFromUnderACeiling) {
  Stage s({"##########",
           "..........",
           "P.........",
           "##########"});
  // Covers the floor under him, so he is thrown up again and again while he steers right.
  make<obj_boilingsauce>(0, s.player().y + 30).scale_x = 10;
  s.hold(Key::right).run(60);
  EXPECT_GT(s.player().x, 200);
}

}  // namespace
