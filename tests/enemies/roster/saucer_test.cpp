/*
 * Tests the saucer's lasers, the aimed first one of an elite and those that drop to the ground,
 * and its explosion, which should kill a bomber 20 pixels away.
 */
#include "enemies/roster/flyers/bombers.h"
#include "tests/enemies/roster/meeting.h"

namespace {

using Saucers = Meetings;

TEST_F(Saucers, AnEliteSaucerAimsOnlyItsFirstShot) {
  auto& saucer = put_elite<obj_miniufo>(-150, 200);
  run_until([&] { return player.state == states::hurt; }, 70);  // by the aimed laser
  be_safe();
  stage.run(100);
  player.x = saucer.start_x + 50;  // below it
  EXPECT_EQ(made_within<obj_warplaserhoming>(300), 0);
  // This rules out that the zero above came from a saucer that had stopped firing.
  EXPECT_GE(made_within<obj_warplaser>(300), 1);
}

TEST_F(Saucers, ALaserFallsToTheGround) {
  put<obj_miniufo>(-150, 200);
  run_until([] { return exists<obj_warplaser>(); });
  run_until([] { return !exists<obj_warplaser>(); }, 60);
}

TEST_F(Saucers, TheExplosionOfASaucerKillsItsNeighbours) {
  auto& saucer = put<obj_miniufo>(-150, 200);
  const Ref<obj_kentukybomber> neighbour = make<obj_kentukybomber>(saucer.x + 20, saucer.y);
  stage.run(2);
  destroy(saucer);
  stage.run(10);
  EXPECT_FALSE(neighbour);
}

}  // namespace
