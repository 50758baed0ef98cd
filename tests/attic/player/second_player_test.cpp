/*
 * Checks co-op play on one small stage: the flight to the partner, which a jump ends, and the
 * flag, whose visibility is sampled at two moments after each change of character.
 */
#include "attic/player/second_player.h"

#include "player/core/player.h"
#include "tests/stage.h"

struct Coop : testing::Test {
  Stage stage{{"P..", "###"}};
  obj_player1& player = stage.player();
  // `coop` is global and outlives the fixture, so it is cleared here for the tests that follow.
  ~Coop() override { coop = false; }
};

TEST_F(Coop, APlayerFliesToTheOtherOneAndStaysWithHimUntilHeJumps) {
  const auto& partner = make<obj_player2>(50, 50);
  player.state = states::gotoplayer;
  constexpr int longest_flight = 200;  // frames
  stage.run(longest_flight);
  EXPECT_EQ(count<obj_coopplayerfollow>(), 1);
  EXPECT_EQ(player.x, partner.x);
  stage.hold(Key::jump).run(1);
  EXPECT_FALSE(exists<obj_coopplayerfollow>());
  EXPECT_NE(player.state, states::gotoplayer);
}

TEST_F(Coop, AFlagShowsForAMomentWhoThePlayerHasBecome) {
  coop = true;
  const auto& flag = make<obj_coopflag>();
  constexpr int still_shows = 140, is_gone = 210;  // frames after the change. In between the flag blinks
  for (const char* character : {"N", "P"}) {
    // The second change comes when the flag has already gone, so it must bring the flag back.
    player.character = character;
    stage.run(still_shows);
    EXPECT_TRUE(flag.visible) << character;
    stage.run(is_gone - still_shows);
    EXPECT_FALSE(flag.visible) << character;
  }
}
