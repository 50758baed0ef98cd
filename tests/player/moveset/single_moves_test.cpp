// Moves that a row of plays.h cannot show

#include "enemies/roster/walkers/slime.h"
#include "level/objects/blocks/strong_blocks.h"
#include "presentation/effects/effects.h"
#include "tests/player/moveset/plays.h"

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

TEST(Turn, AtMach3KillsEvenInTheAir) {
  Stage s(plain);
  obj_player& player = s.play("right+attack*90 left+attack*2").player();
  player.y -= 600;
  s.play("left+attack*40");
  ASSERT_EQ(player.sprite, player.spr_mach3boostfall);
  EXPECT_TRUE(player.instakillmove);
}

TEST(Piledriver, FromHighUpBreaksSeveralMetalBlocks) {
  Stage s(plain);
  obj_player& player = s.run(3).player();
  const double floor = player.y;
  for (int y : {128, 192}) make<obj_metalblock>(player.x - 32, y);
  player.y -= 700;
  player.grounded = false;
  player.state = states::superslam;
  player.sprite = player.spr_piledriver;
  for (int i = 0; i < 100 && player.sprite == player.spr_piledriver; ++i) s.run(1);
  EXPECT_FALSE(exists<obj_metalblock>());
  EXPECT_EQ(player.y, floor);
}

static void begin_whirl(obj_player& player, double speed) {
  auto& slime = make<obj_cheeseslime>(player.x, player.y);
  slime.state = states::grabbed;
  slime.grabbedby = 1;  // the first player
  player.baddiegrabbedID = slime;
  player.state = states::grab;
  player.sprite = player.spr_swingding;
  player.movespeed = speed;
}

// A whirl that comes to a speed of exactly 2 ends there. Any other one goes on until the player stands.
TEST(Swing, EndsAtASpeedOfTwoOrAtRest) {
  const struct {
    double speed;
    int frames;
  } cases[] = {{.speed = 12, .frames = 40}, {.speed = 12.1, .frames = 49}};  // the second is never exactly 2
  for (const auto& [speed, frames] : cases) {
    Stage s(plain);
    obj_player& player = s.run(3).player();
    begin_whirl(player, speed);
    int swung = 0;
    for (; player.sprite == player.spr_swingding; ++swung) s.run(1);
    EXPECT_EQ(swung, frames) << speed;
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
