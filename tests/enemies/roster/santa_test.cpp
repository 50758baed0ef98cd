/*
 * Tests how a santa supplies snowmen, moves and dies. He is put 150 pixels above the player,
 * brings up to three snowmen and replaces a lost one, and two santas swing in step wherever they
 * started. Where he has to die, of a slime that is thrown at him, a `Ref` tells whether he is
 * gone.
 */
#include "enemies/roster/chargers/snowman.h"
#include "enemies/roster/flyers/santa.h"
#include "enemies/roster/walkers/slime.h"
#include "global.h"
#include "tests/enemies/roster/meeting.h"

namespace {

using Santas = Meetings;

TEST_F(Santas, ASantaKeepsThreeSnowmenOut) {
  be_safe();
  put<obj_fakesanta>(0, 150);
  EXPECT_EQ(made_within<obj_snowman>(900), 3);
  destroy(stage.find<obj_snowman>());
  EXPECT_EQ(global.collect, 0) << "a snowman of his should pay nothing";
  stage.run(200);
  EXPECT_EQ(count<obj_snowman>(), 3);
}

TEST_F(Santas, ASantaDiesOfAThrownEnemy) {
  const Ref<obj_fakesanta> santa = put<obj_fakesanta>(0, 150);
  stage.run(90);  // the santa swings along, and has not yet dropped a present
  throw_slime_at(*santa);
  EXPECT_FALSE(santa);
  EXPECT_EQ(global.enemykilled, 1);
}

TEST_F(Santas, TwoSantasMoveInStep) {
  be_safe();
  const auto &one = put<obj_fakesanta>(-200, 150), &other = put<obj_fakesanta>(200, 150);
  stage.run(200);
  EXPECT_NEAR(one.x, other.x, 1);
}

TEST_F(Santas, ASlimeThrownUpKillsTheSanta) {
  be_safe();
  put<obj_cheeseslime>(90);
  stage.play("right+slap none*40");
  ASSERT_EQ(player.state, states::grab);
  const Ref<obj_fakesanta> santa = put<obj_fakesanta>(0, 150);
  santa->random_buffer = 1000;  // brings no snowman meanwhile
  constexpr double far_to_the_left = -100, just_past_the_player = 10;  // pixels from him: the slime takes a moment
  run_until([&] { return santa->x - player.x < far_to_the_left; });
  // Waiting for the left side first makes sure that he is on his way to the right when he passes
  // the player.
  run_until([&] { return santa->x - player.x > just_past_the_player; });
  stage.play("up+slap up*40");
  EXPECT_FALSE(santa);
}

}  // namespace
