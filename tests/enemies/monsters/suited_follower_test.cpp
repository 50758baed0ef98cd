/*
 * Runs the player along one flat floor and checks that the measured speed is 0 after walking and 2
 * after a long dash.
 */
#include "enemies/monsters/suited_follower.h"

#include "global.h"
#include "tests/stage.h"

TEST(SuitedFollower, MeasuresHowFastThePlayerRuns) {
  Stage s{{"P" + std::string(200, '.'), std::string(201, '#')}};
  make<obj_pepanimatronicfollow>(s.player().x, s.player().y);
  s.play("right*60");
  EXPECT_EQ(global.monsterspeed, 0);
  s.play("right+attack>6000");
  EXPECT_EQ(global.monsterspeed, 2) << "the player should be as fast as the number can say";
}
