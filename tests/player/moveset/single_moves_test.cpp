// Moves that a row of plays.h cannot show

#include "level/objects/blocks/blocks.h"
#include "presentation/effects/effects.h"
#include "tests/player/moveset/carrying.h"

TEST(Roll, EndsWhenASlopeLeadsIntoACeiling) {
  Stage s({"..................######",
           "..................../###",
           ".................../####",
           "P................./#####",
           "########################"});
  s.play("right+attack>400 right+attack+down*90");
  EXPECT_NE(s.player().state, states::tumble);
  const double corner = s.player().x;
  s.play("left*120");
  EXPECT_LT(s.player().x, corner - 100) << "the player should not be stuck in the corner";
}

TEST(Run, GoesUpAWallAboveASlopeAndThroughTheBlocksOverhead) {
  Stage s({"............#",
           "............#",
           "............#",
           "............#",
           "............#",
           "............#",
           ".........../#",
           "P........./##",
           "#############"});
  constexpr int column = 10, row = 2;  // two cells wide and high, with room for the player between block and slope
  make<obj_destroyable3>(column * cell, row * cell);
  s.play("right+attack*90");
  EXPECT_FALSE(exists<obj_destroyable3>());
}

TEST(Turn, AtMach3KillsEvenInTheAir) {
  Stage s(plain);
  obj_player& player = s.play("right+attack*90 left+attack*2").player();
  player.y -= 600;
  s.play("left+attack*40");
  ASSERT_EQ(player.sprite, player.spr_mach3boostfall);
  EXPECT_TRUE(player.instakillmove);
}

// A whirl that comes to a speed of exactly 2 ends there. Any other one goes on until the player stands.
TEST(Whirl, EndsAtASpeedOfTwoOrAtRest) {
  const struct {
    double speed;
    int frames;
  } cases[] = {{.speed = 12, .frames = 40}, {.speed = 12.1, .frames = 49}};  // the second is never exactly 2
  for (const auto& [speed, frames] : cases) {
    Stage s(plain);
    obj_player& player = s.run(3).player();
    whirls(player);
    player.movespeed = speed;
    const int whirled = run_until(s, [&] { return player.sprite != player.spr_swingding; });
    EXPECT_EQ(whirled, frames) << speed;
  }
}

TEST(Waiting, ThePlayerCanGetSickOfHisSauce) {
  Stage s(plain);
  obj_player& player = s.run(3).player();
  player.idle = 150;
  player.show(player.spr_idle6);
  constexpr int tasting = 137, half_of_being_sick = 100;  // frames
  s.run(tasting + half_of_being_sick);
  EXPECT_TRUE(exists<obj_vomit>());
  s.run(60);
  EXPECT_EQ(player.sprite, player.spr_idle);
}
