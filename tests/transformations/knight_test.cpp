/*
 * Follows a knight from the stone that arms him to the ways he moves. The first tests check the
 * drawing of the sword and the stone's return to its full picture. The later ones cover his
 * thrust, his slide and his stops on slopes and ice. Some set the player's state directly to skip
 * the moves that lead there.
 */
#include "enemies/roster/walkers/slime.h"
#include "level/objects/hazards/junk.h"
#include "sprites.h"
#include "tests/transformations/in_a_hall.h"
#include "transformations/swordstone.h"

namespace {

TEST_F(InAHall, TheStoneHoldsANewSwordWhenTheArmourIsLost) {
  const auto& stone = make<obj_swordstone>(player.x, player.y);
  s.play("none slap?knightpep none*100");
  EXPECT_EQ(stone.sprite, spr_swordstonetaken);
  EXPECT_FALSE(exists<obj_grabmarker>()) << "no hand should point at an empty stone";
  EXPECT_FALSE(exists<obj_thunder>());
  // Ends the form by hand. The stone has to notice this by itself within two frames.
  player.state = states::normal;
  s.run(2);
  EXPECT_EQ(stone.sprite, spr_swordstone);
  EXPECT_TRUE(exists<obj_grabmarker>());
}

TEST_F(InAHall, DrawingASwordDoesNotMoveThePlayer) {
  make<obj_swordstone>(player.x + 120, player.y);
  double last_x = 0;  // in the frame before the sword is drawn
  // The function sees each frame, so last_x ends as his place just before he became a knight. A
  // jump to the stone would show as a large step from there.
  s.play("right+slap right?knightpep", [&](const obj_player& knight) {
    if (knight.state != states::knightpep) last_x = knight.x;
  });
  EXPECT_TRUE(player.touching<obj_swordstone>());
  EXPECT_LT(player.x - last_x, 12) << "the player should only go on with his dash";
}

TEST_F(InAHall, ASwordBehindThePlayerIsOutOfReach) {
  make<obj_swordstone>(player.x - 60, player.y);
  s.play("none slap*3");
  // This is the state of an ordinary grab: the slap worked but drew no sword.
  EXPECT_EQ(player.state, states::handstandjump);
}

TEST_F(InAHall, AKnightsThrustEndsWhereItLandsAndMakesEnemiesHop) {
  give(s, "knight");
  auto& slime = make<obj_cheeseslime>(player.x - 200, player.y);
  // He jumps away from the slime, so it can only be the landing that throws it up, not a touch.
  s.play("right+jump*20 down");
  const double x = player.x;
  s.play("none?ground none");
  EXPECT_EQ(player.x, x);
  EXPECT_LT(slime.vsp, -6) << "the slime should have been thrown up at a speed of 7";
}

TEST_F(InAHall, LandingGivesASlidingKnightNoNewSecondJump) {
  give(s, "knight");
  player.state = states::knightpepslopes;
  player.movespeed = 3;
  // Uses up both jumps, then lands while still in the sliding state.
  s.play("jump*10 none jump*10 none?ground none*3");  // both jumps, and the landing
  s.play("jump*10 none jump");
  EXPECT_GT(player.vsp, -6) << "this would be a new jump";
}

// The slope falls three cells to the right and runs straight into the wall, with no flat floor
// between. A knight who kept sliding there would bump without end.
TEST(Knight, StopsWhereASlopeEndsAtAWallAndCanLeaveUphill) {
  Stage s({"#.........#",
           "#.........#",
           "#.........#",
           "#.P.......#",
           R"(#######\..#)",
           R"(########\.#)",
           R"(#########\#)",
           "###########"});
  give(s.run(3), "knight");
  s.play("right?knightpepbump none?knightpep");
  // Checked in each of the 60 frames, because a slide that starts and ends again would not show in
  // the last one.
  s.play("none*60", [](const obj_player& knight) { EXPECT_EQ(knight.state, states::knightpep); });
  s.play("left?knightpepslopes none<150");
}

TEST_F(InAHall, AKnightWhoHasStoppedOnIceCanStartAgain) {
  give(s, "knight");
  make(*kind_named("obj_iceblock"), player.x - 16, player.y + floor_below);
  const double x = s.play("none?knightpepslopes none*5").player().x;
  // Ten frames to the left must carry him more than 40 pixels, which a knight stuck in his stop
  // would not manage.
  EXPECT_LT(s.play("left*10").player().x, x - 40);
}

}  // namespace
