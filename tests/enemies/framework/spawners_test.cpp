/*
 * Checks that a spawner has one enemy out at a time and that a room full of spawners does not
 * gather instances without end. The first test follows one spawner through an arrival, a wait and
 * a replacement, and the second compares instance counts early and late in a long run.
 */
#include "enemies/framework/spawners.h"

#include "enemies/roster/walkers/slime.h"
#include "global.h"
#include "tests/enemies/spawner_room.h"

namespace {

TEST(Spawners, BringANewEnemyOnceTheLastIsGone) {
  Stage stage(hall);
  auto& spawner = make<obj_baddiespawner>(400, hall_y);
  spawner.content = &obj_cheeseslime::kind;
  constexpr int first_comes_within = 40, next_comes_after = 90, next_comes_within = 130;  // frames
  stage.run(first_comes_within);
  ASSERT_EQ(count<obj_cheeseslime>(), 1);
  EXPECT_EQ(stage.find<obj_cheeseslime>().state, states::stun);
  // This is 260 frames, twice the longest wait for a replacement, so a second slime would have had
  // time to appear.
  stage.run(2 * next_comes_within);
  EXPECT_EQ(count<obj_cheeseslime>(), 1) << "the spawner should wait while its enemy lives";

  destroy(stage.find<obj_cheeseslime>());
  EXPECT_EQ(global.collect, 0) << "an enemy out of a spawner should pay nothing";
  stage.run(next_comes_after);
  EXPECT_EQ(count<obj_cheeseslime>(), 0);
  // Together with the 90 frames before, this makes 130, so the new slime has to appear between
  // frame 90 and frame 130.
  stage.run(next_comes_within - next_comes_after);
  EXPECT_EQ(count<obj_cheeseslime>(), 1);
}

// Everything that the spawners bring disappears again, with all that it throws or loses.
TEST(Spawners, ARoomWithEverySpawnerDoesNotFillUp) {
  SpawnerRoom room;
  const int early = room.instances_after(3000);
  EXPECT_NEAR(room.instances_after(9000), early, 15) << "only the number of passing effects should change";
}

}  // namespace
