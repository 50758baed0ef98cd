/*
 * Checks the slam in which the player rises with an enemy, comes down and strikes. Most tests
 * start in the middle of the move through drives_down() and then run until the landing or another
 * condition, because the number of frames depends on the height of the fall.
 */
#include "level/objects/blocks/strong_blocks.h"
#include "player/core/who_is_played.h"
#include "tests/player/moveset/carrying.h"

// The negative speed sends him upwards first, so even a drive begun on the floor has a fall. The
// sprite matters too, since run_until_landing() goes by it.
static void drives_down(obj_player& player) {
  carries(player);
  player.state = states::superslam;
  player.sprite = player.spr_piledriver;
  player.vsp = -14;
}

// Takes the change of picture as the landing. If the piledriver's picture is not showing yet, it
// stops at once.
static void run_until_landing(Stage& s) {
  run_until(s, [&] { return s.player().sprite != s.player().spr_piledriver; });
}

TEST(Piledriver, LandsAndHopsAndCanBeSteered) {
  expect_all({
      {"on the way up", plain, "none*28", "superslam, speed 0, pose piledriver, 210 up", drives_down},
      {"back on the floor", plain, "none*49", "superslam, speed 0, pose piledriverland", drives_down},
      {"the bounce after it", plain, "none*69", "jump, speed 0, pose suplexland, 18 up", drives_down},
      {"steering in the air", plain, "right*40", "superslam, speed 6, pose piledriver, 132 up", drives_down},
      {"steering back in the air", plain, "right*30 left*10",
       "superslam, speed 5, pose piledriver, 132 up", drives_down},
  });
}

// The prankster carries the enemy over his head, but strikes it at his own height.
TEST(Piledriver, StrikesTheEnemyWhereThePranksterIs) {
  Stage s(plain);
  s.run(3);
  cast_chefs(/*chef_leads=*/false);
  drives_down(s.player());
  auto& enemy = s.find<obj_cheeseslime>();
  run_until(s, [&] { return enemy.state == states::hit; });
  constexpr double trembles = 6;  // pixels
  EXPECT_NEAR(enemy.y, s.player().y, trembles);
}

// The same drive twice, the second from 100 pixels higher, so height alone decides whether the
// slime is stunned.
TEST(Piledriver, FromHighUpStunsEnemiesInView) {
  for (const bool high : {false, true}) {
    Stage s(plain);
    auto& player = s.run(3).player();
    auto& enemy = make<obj_cheeseslime>(player.x + 200, player.y);
    auto& steadfast = make<obj_cheeseslime>(player.x + 250, player.y);
    steadfast.groundpound = false;  // a slam does not shake it
    drives_down(player);
    if (high) player.y -= 100;
    run_until_landing(s);
    EXPECT_EQ(enemy.state == states::stun, high) << (high ? "from high up" : "from a usual height");
    EXPECT_NE(steadfast.state, states::stun);
  }
}

TEST(Piledriver, BreaksTheMetalOnWhichItHasLanded) {
  Stage s(plain);
  obj_player& player = s.run(3).player();
  // Lifted by the height of the block, so that he starts out standing on it. It is still there at
  // the landing and breaks within the ten frames after.
  player.y -= 64;
  make<obj_metalblock>(player.x - 32, player.y + floor_below);
  drives_down(player);
  run_until_landing(s);
  EXPECT_TRUE(exists<obj_metalblock>());
  s.run(10);
  EXPECT_FALSE(exists<obj_metalblock>());
}

struct HighPiledriver : PlainHall {};

TEST_F(HighPiledriver, KeepsItsForceWhenItBouncesOffAnEnemy) {
  drives_down(player);
  player.y -= 100;
  run_until(s, [&] { return player.strikes_heavily(); });
  player.vsp = -5;  // the bounce
  EXPECT_TRUE(s.run(1).player().strikes_heavily());
}

TEST_F(HighPiledriver, BreaksSeveralMetalBlocks) {
  const double floor = player.y;
  // The hall's floor is at 8 * 32 = 256, so blocks of 64 at 192 and 128 form a stack on it. Ending
  // at the old floor height proves that he went through both.
  for (const int y : {128, 192}) make<obj_metalblock>(player.x - 32, y);  // one on the other
  player.y -= 700;
  player.grounded = false;
  player.state = states::superslam;
  player.sprite = player.spr_piledriver;
  run_until_landing(s);
  EXPECT_FALSE(exists<obj_metalblock>());
  EXPECT_EQ(player.y, floor);
}
