// What things in a level report to the achievements.
#include "enemies/roster/walkers/slime.h"
#include "frame/notifications.h"
#include "level/cycle/escape/chasers.h"
#include "level/objects/blocks/blocks.h"
#include "menus/achievements/areas.h"
#include "tests/enemies/hall.h"

namespace {

struct Reports : testing::Test {
  Stage stage{hall};
  std::deque<notification>& heard = make<Listener>().notify_queue;
};

TEST_F(Reports, OfAWatchedEnemyComeWhenItIsGoneAndNotWhenItSleeps) {
  auto& slime = make<obj_cheeseslime>(100, 100);
  make<obj_achievement_enemiesdead>(64, 64).scale_y = 4;  // reaches down to the slime
  put_to_sleep(slime);
  stage.run(5);
  EXPECT_TRUE(heard.empty());
  remove(slime);
  stage.run(5);
  ASSERT_EQ(heard.size(), 1u);
  EXPECT_EQ(heard[0].type, Notice::watched_enemy_gone);
  EXPECT_TRUE(heard[0].has_at(0, obj_cheeseslime::kind));
}

// Pillars of all kinds count as one, so a number stands for them.
TEST_F(Reports, OfABrokenBlockNameItsKindOrANumberForAPillar) {
  destroy(make<obj_deadjohnparent>(500, 0));
  destroy(make<obj_smallforestblock>(500, 0));
  std::erase_if(heard, [](const notification& news) { return news.type != Notice::counted_block_broken; });
  ASSERT_EQ(heard.size(), 2u);
  EXPECT_TRUE(heard[0].has_at(0, dead_pillar));
  EXPECT_TRUE(heard[1].has_at(0, obj_smallforestblock::kind));
}

// The notice for being put down is named after the pumpkin run, but comes wherever such a ghost hunts.
TEST_F(Reports, OfAGhostComeWhenItCatchesThePlayerAndWhenItPutsHimDown) {
  make<obj_ghostfollow>(stage.player().x, stage.player().y);
  stage.run(100);  // it carries him for less than a second, and then rests
  ASSERT_EQ(heard.size(), 2u);
  EXPECT_EQ(heard[0].type, Notice::caught_by_ghost);
  EXPECT_EQ(heard[1].type, Notice::pumpkin_run_left);
}

}  // namespace
